import {
  type ComponentRef,
  createContext,
  type FocusEvent,
  type ReactNode,
  type RefObject,
  use,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { createPortal } from 'react-dom'
import { StyleSheet, Text } from 'react-native'
import { toElement } from '../kit/focus/toElement'
import { theme } from '../kit/theme'
import { withInputAccessory } from '../widgets/withInputAccessory'
import { EditableElement } from './EditableElement'
import type { StyledFieldProps } from './styledFieldProps'

/** Fields of a browser show no styles, so this is an element that can be edited. */
function EditableText({
  ref,
  children,
  style,
  horizontallyScrolling,
  numberOfLines = 1,
  ...rest
}: StyledFieldProps) {
  const field = useRef<ComponentRef<typeof Text>>(null)
  const editable = useEditable(field, rest)
  const drawing = useDrawing(editable, children)
  useImperativeHandle(ref, () => ({
    focus: () => toElement(field.current)?.focus(),
    setSelection: (start, end) => editable.current?.setSelection(start, end),
  }))
  const onBlur = ({ target, relatedTarget }: FocusEvent) => {
    rest.onBlur?.()
    if (!isInterrupted(target, relatedTarget)) rest.onEndEditing?.()
  }
  return (
    <>
      <style href="styled-field" precedence="default">
        {RULES}
      </style>
      <Text
        ref={field}
        role={'textbox' as never}
        aria-label={rest.label}
        style={[
          styles.field,
          getHeight(numberOfLines),
          style,
          horizontallyScrolling && styles.unwrapped,
        ]}
        {...{ onFocus: rest.onFocus, onBlur, tabIndex: 0 }}
      />
      {drawing}
    </>
  )
}

/** Lets the browser edit the element, which React never fills. */
function useEditable(field: RefObject<unknown>, props: Omit<StyledFieldProps, 'children'>) {
  const latest = useRef(props)
  const editable = useRef<EditableElement>(null)
  const { multiline = false, autoCorrect = true, placeholder = '' } = props
  useLayoutEffect(() => {
    latest.current = props
  })
  useLayoutEffect(() => {
    const element = field.current as HTMLElement
    element.setAttribute('contenteditable', 'plaintext-only')
    // Not every browser knows the plain form.
    if (!element.isContentEditable) element.setAttribute('contenteditable', 'true')
    // Where the browser translates the page, the translation would otherwise be saved in place of the user's words.
    element.translate = false
    editable.current = new EditableElement(element, () => ({
      ...latest.current,
      isMultiline: latest.current.multiline ?? false,
    }))
    return editable.current.listen()
  }, [field])
  useLayoutEffect(() => {
    const element = field.current as HTMLElement
    element.setAttribute('aria-multiline', String(multiline))
    element.setAttribute('aria-placeholder', placeholder)
    element.setAttribute('autocorrect', autoCorrect ? 'on' : 'off')
    element.spellcheck = autoCorrect
  }, [field, multiline, autoCorrect, placeholder])
  return editable
}

const Runs = createContext<ReactNode>(null)
const ShownRuns = () => use(Runs)

/** Always the same element: a text that is drawn again draws all texts in it again. */
const TEXT = (
  <Text>
    <ShownRuns />
  </Text>
)

/** React draws the text outside of the page; the element gets a copy that the browser may change. */
function useDrawing(editable: RefObject<EditableElement | null>, children: ReactNode) {
  const [page] = useState(() => document.createElement('div'))
  useLayoutEffect(() => {
    if (page.firstElementChild) editable.current?.draw(page.firstElementChild)
  })
  return createPortal(<Runs value={children}>{TEXT}</Runs>, page)
}

const RULES = `[data-empty]::before {
  content: attr(aria-placeholder);
  display: block;
  height: 0;
  color: ${theme.colors.quiet};
  pointer-events: none;
}`

const styles = StyleSheet.create({
  field: { display: 'block', outlineStyle: 'none' } as object,
  unwrapped: { whiteSpace: 'pre', overflowX: 'auto' } as object,
})

/** In lines of its own font. */
const getHeight = (lines: number) => (lines > 1 ? ({ minHeight: `${lines}lh` } as object) : null)

/** Another window takes the focus only for a while, and a dialog or an alert above the field gives it back. */
function isInterrupted(field: Element, next: Element | null): boolean {
  const layer = next?.closest('[aria-modal="true"], dialog')
  return document.activeElement === field || (!!layer && !layer.contains(field))
}

/** A text field whose text has styles. */
export const StyledField = withInputAccessory(EditableText)
