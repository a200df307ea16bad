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

test('tags that never end hold nobody up', () => {
  const start = performance.now()
  expect(textFromHtml('<br'.repeat(200_000))).toBe('')
  expect(performance.now() - start).toBeLessThan(2000)
})
