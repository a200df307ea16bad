/** Texts have marks between their stretches, which would come along unseen into other fields. */
document.addEventListener('copy', (event) => {
  const selected = String(getSelection())
  const text = selected.replace(/[\u2068\u2069]/g, '')
  if (text === selected || event.defaultPrevented) return
  event.clipboardData?.setData('text/plain', text)
  event.preventDefault()
})
