const { DefaultReporter, VerboseReporter } = require('@jest/reporters')

class QuietReporter extends DefaultReporter {
  printTestFileHeader(path, config, result) {
    const hasFailed = result.numFailingTests > 0 || result.testExecError
    super.printTestFileHeader(path, config, hasFailed ? result : { ...result, console: undefined })
  }
}

/**
 * Prints what a test has logged only when its file fails: a whole run logs tens of thousands of lines.
 * A single file is reported as usual, test by test.
 */
module.exports = class {
  constructor(options) {
    // biome-ignore lint/correctness/noConstructorReturn: Jest asks for one class and builds it itself
    return options.verbose ? new VerboseReporter(options) : new QuietReporter(options)
  }
}
