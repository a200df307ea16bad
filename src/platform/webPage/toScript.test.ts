import { toScript } from './toScript'

test('a value in a script can’t end it, and comes out as it went in', () => {
  const value = { html: '</script><!--\u2028\u2029\\"<b>', token: null }
  const script = toScript(value)
  expect(script).not.toMatch(/[<\u2028\u2029]/)
  expect(JSON.parse(script)).toEqual(value)
})
