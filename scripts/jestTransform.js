const { transformSync } = require('esbuild')

/** Turns TypeScript into CommonJS for unit tests; its types are checked elsewhere. */
module.exports = {
  process(source, path) {
    if (source.includes('jest.mock(')) {
      throw new Error(`${path}: imports run before jest.mock here; hand the stand-in over instead`)
    }
    return transformSync(source, {
      loader: 'ts',
      format: 'cjs',
      target: 'node20',
      sourcemap: 'external',
      sourcefile: path,
    })
  },
}
