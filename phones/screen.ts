import type { View } from './native'

/** Covered screens stay alive below the last one. */
const STACK = /ScreenStack$/

function getVisible({ name, children }: View): View[] {
  return STACK.test(name) ? children.slice(-1) : children
}

export const findViews = (views: View[], isMeant: (view: View) => boolean): View[] =>
  views.flatMap((view) => [
    ...(isMeant(view) ? [view] : []),
    ...findViews(getVisible(view), isMeant),
  ])

const isText = ({ name }: View): boolean => name.endsWith('RawText')

const getLabel = ({ props }: View): string => String(props.accessibilityLabel ?? '')

export const hasLabel = (view: View): boolean => getLabel(view) !== ''

/** What a person calls a view: its label, or the texts in it. */
export const getText = (view: View): string =>
  getLabel(view) ||
  findViews([view], isText)
    .map(({ props }) => props.text)
    .join('')

export const isButton = ({ props }: View): boolean =>
  props.onClick === true && props.accessible !== false

/** What stands on a canvas has a place of its own there. The canvas takes its touches. */
export const isOnCanvas = (view: View): boolean =>
  view.props.role === 'button' && !isButton(view) && typeof view.props.left === 'number'

export const isField = ({ name }: View): boolean => name.includes('TextInput')

/** Characters that only tell where the direction of writing may change. */
const INVISIBLE = /[\u2066-\u2069]/g

/** Icons are letters, too, but none that anybody reads. */
const READABLE = /[\p{L}\p{N}]/u

export const readTexts = (views: View[]): string[] =>
  findViews(views, (view) => isText(view) || hasLabel(view))
    .map((view) => String(view.props.text ?? getLabel(view)).replace(INVISIBLE, ''))
    .filter((text) => READABLE.test(text))
