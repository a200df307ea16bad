/** Changes a text of a generated project; a template without it would leave the app broken. */
function replaceOnce(file, from, to) {
  if (!file.modResults.contents.includes(from)) throw new Error(`The template lacks ${from}`)
  file.modResults.contents = file.modResults.contents.replace(from, () => to)
  return file
}

module.exports = { replaceOnce }
