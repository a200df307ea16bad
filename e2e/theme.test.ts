import assert from 'node:assert/strict'
import { test } from 'node:test'
import { testGallery } from './harness'

const gallery = testGallery('theme')

test('the browser draws icons with the icon font, and screen readers pass over them', async () => {
  const page = await gallery.openPage({ path: '/theme/Icons%20in%20a%20text' })
  const text = page.getByText('to choose several branches')
  await text.waitFor()
  const family = await page.evaluate(async () => {
    const faces = await Promise.all([...document.fonts].map((face) => face.loaded))
    return faces.map((face) => face.family).join()
  })
  assert.match(family, /fontello/)
  assert.doesNotMatch(await text.ariaSnapshot(), /[\ue800-\ue91b]/)
})
