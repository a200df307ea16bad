import { readFileSync } from 'node:fs'
import { glyphMap } from '../../src/ui/icons/BKIcons'
import { materialGlyphs } from '../../src/ui/icons/materialIcons'

/** Reads what the font's file tells: how large each drawing is, by its code point. */
function readFont(file: string) {
  const data = readFileSync(file)
  const table = (name: string) => data.readUInt32BE(data.indexOf(name, 12, 'latin1') + 8)
  const [cmap, head, loca] = [table('cmap'), table('head'), table('loca')]
  const isLong = data.readInt16BE(head + 50) === 1
  const offsetOf = (glyph: number) =>
    isLong ? data.readUInt32BE(loca + 4 * glyph) : 2 * data.readUInt16BE(loca + 2 * glyph)

  const subtables = Array.from(
    { length: data.readUInt16BE(cmap + 2) },
    (_, i) => cmap + data.readUInt32BE(cmap + 8 + 8 * i),
  )
  const groups = subtables.find((subtable) => data.readUInt16BE(subtable) === 12) ?? 0
  const sizes = new Map<number, number>()
  for (let i = 0; i < data.readUInt32BE(groups + 12); i++) {
    const at = groups + 16 + 12 * i
    const [first, last, glyph] = [0, 4, 8].map((offset) => data.readUInt32BE(at + offset))
    for (let point = first; point <= last; point++) {
      const id = glyph + point - first
      sizes.set(point, offsetOf(id + 1) - offsetOf(id))
    }
  }
  return { sizes, text: data.toString('latin1') }
}

const font = readFont('assets/fonts/bk-icon.ttf')

test('the font has a drawing of every icon, where other clients have it', () => {
  const missing = Object.entries({ ...glyphMap, ...materialGlyphs }).filter(
    ([, codePoint]) => !font.sizes.get(codePoint),
  )
  expect(missing).toEqual([])
  expect(glyphMap).toMatchObject({
    add_user: 0xe800,
    feed_project: 0xe814,
    export_vdl: 0xe859,
    icon_add_box_branch: 0xe919,
    icon_add_sibling: 0xe91b,
  })
  expect(font.sizes.has(0xe91a)).toBe(false)
})

test('iOS finds the font by the name in its file', () => {
  expect(font.text).toContain('tovra_icons')
})
