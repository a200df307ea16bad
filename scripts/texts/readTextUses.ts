import { parse } from '@babel/parser'
import {
  type CallExpression,
  isCallExpression,
  isConditionalExpression,
  isIdentifier,
  isJSXAttribute,
  isJSXElement,
  isJSXIdentifier,
  isMemberExpression,
  isObjectExpression,
  isObjectProperty,
  isStringLiteral,
  type JSXElement,
  type Node,
  react,
  traverseFast,
} from '@babel/types'

/** A place in the code that shows a text. */
export type TextUse = {
  line: number
  /** Null where the text can't be told from the source. */
  key: string | null
  /** The placeholders that get a value; null where that can't be told from the source. */
  filled: string[] | null
  /** Whether numbered tags are drawn as elements. */
  drawsTags: boolean
}

/** Finds the `t('…', { … })` calls and the `<Trans>` elements of a source file. */
export function readTextUses(source: string, isTsx: boolean): TextUse[] {
  const uses: TextUse[] = []
  const plugins = isTsx ? (['typescript', 'jsx'] as const) : (['typescript'] as const)
  const { program } = parse(source, { sourceType: 'module', plugins: [...plugins] })
  traverseFast(program, (node) => {
    if (isCallExpression(node) && isTranslate(node.callee)) uses.push(...readCall(node))
    if (isJSXElement(node) && isTrans(node)) uses.push(readTrans(node))
  })
  return uses
}

function isTranslate(callee: Node): boolean {
  const name = isMemberExpression(callee) ? callee.property : callee
  return isIdentifier(name, { name: 't' })
}

/** A text chosen while running has a typed key, so its row is certain; its values aren't checked. */
function readCall({ arguments: [text, values], loc }: CallExpression): TextUse[] {
  const line = loc?.start.line ?? 0
  const filled = values ? propertyNames(values) : []
  return literalTexts(text).map((key) => ({ line, key, filled, drawsTags: false }))
}

function literalTexts(node: Node): string[] {
  if (isStringLiteral(node)) return [node.value]
  if (!isConditionalExpression(node)) return []
  return [...literalTexts(node.consequent), ...literalTexts(node.alternate)]
}

function propertyNames(node: Node): string[] | null {
  if (!isObjectExpression(node)) return null
  const names = node.properties.map((property) =>
    isObjectProperty(property) && isIdentifier(property.key) ? property.key.name : null,
  )
  return names.includes(null) ? null : (names as string[])
}

const isTrans = ({ openingElement }: JSXElement) =>
  isJSXIdentifier(openingElement.name, { name: 'Trans' })

function readTrans(element: JSXElement): TextUse {
  const line = element.loc?.start.line ?? 0
  const filled = element.openingElement.attributes.some(
    (attribute) => isJSXAttribute(attribute) && attribute.name.name === 'count',
  )
    ? ['count']
    : []
  const key = writeKey(element, filled)
  return { line, key, filled, drawsTags: true }
}

/** The key that the element makes of its children; notes the values found among them. */
function writeKey(element: JSXElement, filled: string[]): string | null {
  const parts = react.buildChildren(element).map((child, position) => {
    if (isStringLiteral(child)) return child.value
    if (isJSXElement(child)) {
      const content = writeKey(child, filled)
      return content === null ? null : `<${position}>${content}</${position}>`
    }
    const value = isCallExpression(child) ? child.arguments[0] : child
    const [name] = propertyNames(value) ?? []
    if (name) filled.push(name)
    return name ? `{{${name}}}` : null
  })
  return parts.includes(null) ? null : parts.join('')
}
