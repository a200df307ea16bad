import { DomUtils } from 'htmlparser2'
import { parseMarkup } from './parseMarkup'

function getDepth(nodes: ReturnType<typeof parseMarkup>): number {
  const depths = nodes.map((node) => (DomUtils.isTag(node) ? 1 + getDepth(node.children) : 0))
  return Math.max(0, ...depths)
}

test.each([
  ['what the app writes', 'a<b>b<a href="x">c</a></b>d', 2, 'abcd'],
  ['open elements', `a${'<b>'.repeat(10_000)}deep`, 20, 'adeep'],
  ['closed ones', `${'<b>'.repeat(6000)}deep${'</b>'.repeat(6000)} last`, 20, 'deep last'],
  ['links in links', `${'<a href="/x" class="task-link">'.repeat(1500)}deep`, 20, 'deep'],
  ['neighbours far down', `${'<i>'.repeat(30)}a<b>b</b>c${'</i>'.repeat(30)}<u>d</u>`, 20, 'abcd'],
])('%s', (_, markup, depth, text) => {
  const nodes = parseMarkup(markup)
  expect([getDepth(nodes), DomUtils.textContent(nodes)]).toEqual([depth, text])
})
