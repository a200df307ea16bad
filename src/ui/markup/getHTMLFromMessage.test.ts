import { DomUtils, parseDocument } from 'htmlparser2'
import { i18n } from '../../i18n/i18n'
import { TaskClient } from '../../models/testing/TaskClient'
import { getHTMLFromMessage } from './getHTMLFromMessage'

const SENT = 'class="autolinked-link" href="http://evil.test"'

test.each([
  `<a ${SENT}>https://bank.test</a>`,
  `<A\n${SENT}>https://bank.test</A >`,
  `<a title=">" ${SENT}>https://bank.test</a>`,
  `<<a>a ${SENT}>https://bank.test</a>`,
  `<a/${SENT}>https://bank.test`,
  `https://bank.test <a ${SENT} x="`,
  '<a class="secret" data-id="x">https://bank.test</a>',
])('a link shows where it leads: %j', (text) => {
  let html = ''
  getHTMLFromMessage(i18n.t, text, new TaskClient({}).entityManager, (result) => {
    html = result
  })
  const links = DomUtils.getElementsByTagName('a', parseDocument(html))
  expect(links.map(DomUtils.textContent)).toContain('https://bank.test')
  for (const link of links) {
    expect(link.attribs.href).toBe(DomUtils.textContent(link))
    expect(link.attribs.class).toMatch(/^autolinked-link /)
  }
})
