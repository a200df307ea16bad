import { DomUtils } from 'htmlparser2'
import { parseMarkup } from './parseMarkup'
import { textFromHtml } from './textFromHtml'
import { textFromXML } from './textFromXML'

test.each([
  ['Hi <entity type="USER" id="1" mention="true">Ann &amp; Bo</entity>!', 'Hi Ann & Bo!'],
  ['1 < 2 &lt;b&gt; &#39;x&#x27; &amp;lt;&nbsp;&valueOf;', "1 < 2 <b> 'x' &lt;\u00a0&valueOf;"],
  ['<a title="a > b">one</a><!-- <b> --><br/>two <b', 'onetwo '],
  [null, ''],
])('%j reads as %j', (markup, text) => {
  expect(textFromXML(markup)).toBe(text)
})

test.each([
  ['<ul><li>one<ul><li>two</li></ul></li><li>three</li></ul>', 'one\ntwo\nthree'],
  ['one<div>two</div><div><br></div><div>three</div>', 'one\ntwo\n\nthree'],
  ['<div><p>one</p></div><div><p>two<br>three</p></div>', 'one\ntwo\nthree'],
  ['<table><tr><td>one</td><td>two</td></tr><tr><td>three</td></tr></table>', 'one two\nthree'],
  ['<table>\n<tr>\n<td><p>one</p></td>\n<td>\n  two\n</td>\n</tr>\n</table>', 'one two'],
  ['<p>\n  one\n  <b>two</b>\n</p>', 'one two'],
  ['<pre>one\n  two<br>three</pre>', 'one\n  two\nthree'],
])('the notes %j have the lines %j', (notes, lines) => {
  expect(textFromHtml(notes)).toBe(lines)
})

test('characters that another editor has named are read as its parser reads them', () => {
  const names =
    'eacute ndash rsquo euro AElig yuml frac12 sup3 Omega thetasym hearts lang rang hArr there4'
  const markup = `<p>${names.replace(/\S+/g, '&$&;')}</p>`
  expect(textFromHtml(markup)).toBe(DomUtils.textContent(parseMarkup(markup)))
  expect(textFromXML('Caf&eacute; &ndash; it&rsquo;s 5&nbsp;&euro;')).toBe('Café – it’s 5\u00a0€')
})

test('tags that never end hold nobody up', () => {
  const start = performance.now()
  expect(textFromHtml('<br'.repeat(200_000))).toBe('')
  expect(performance.now() - start).toBeLessThan(2000)
})
