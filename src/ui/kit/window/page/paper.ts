export const paperRules = `
/* White words would else stand on white paper. */
@media print { * { print-color-adjust: exact !important; -webkit-print-color-adjust: exact !important } }
`

// On paper everything stands as in the window: half of it would be cut off, as much is placed by its width.
const paper = document.createElement('style')
document.head.append(paper)
window.addEventListener('beforeprint', () => {
  paper.textContent = `@page { size: ${window.innerWidth}px ${window.innerHeight}px; margin: 0 }`
})
