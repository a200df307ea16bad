import { drawIcon, type Icon } from './icons'

export function create<Name extends keyof HTMLElementTagNameMap>(
  name: Name,
  className: string,
  ...children: (Node | string)[]
): HTMLElementTagNameMap[Name] {
  const element = document.createElement(name)
  element.className = className
  element.append(...children)
  return element
}

/** A button with words, or one with an icon that only screen readers hear the label of. */
export function createButton(label: string, onPress: () => void, icon?: Icon): HTMLButtonElement {
  const button = create('button', icon ? 'icon' : 'words', icon ? drawIcon(icon) : label)
  button.type = 'button'
  if (icon) {
    button.setAttribute('aria-label', label)
    button.title = label
  }
  // Else the press would take the selection away from the notes.
  button.addEventListener('mousedown', (event) => event.preventDefault())
  button.addEventListener('click', onPress)
  return button
}
