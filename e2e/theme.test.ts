/*
 * Opens a text with icons in a real browser and checks that the icon font is the one that loads,
 * and that its characters are not read out.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import { testGallery } from './helpers/harness'

const gallery = testGallery('theme')

test('the browser draws icons with the icon font, and screen readers pass over them', async () => {
  const page = await gallery.openPage({ path: '/theme/Icons%20in%20a%20text' })
  const text = page.getByText('to choose several branches')
  await text.waitFor()
  const family = await page.evaluate(async () => {
    const { fonts } = document
    await fonts.ready
    // The others wait for a text that asks for them.
    return Array.from(fonts, ({ family, status }) => (status === 'loaded' ? family : '')).join('')
  })
  // The names of all loaded fonts are joined, so a second one would fail here, too.
  assert.equal(family, 'fontello')
  assert.doesNotMatch(await text.ariaSnapshot(), /[\ue800-\ue91b]/)
})
