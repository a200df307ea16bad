/** Texts have marks between their stretches, which would come along unseen into other fields. */
document.addEventListener('copy', (event) => {
  // Not every browser counts what is selected in a field.
  if ((event.target as Element).matches?.('input, textarea')) return
  const selected = String(getSelection())
  const text = selected.replace(/[\u2068\u2069]/g, '')
  if (text === selected || event.defaultPrevented) return
  event.clipboardData?.setData('text/plain', text)
  event.preventDefault()
})
