import { setRandom } from '../platform/random'
import { AvatarPalettes } from './AvatarPalettes'

const { getPalette, getRandomAvatarPaletteId } = AvatarPalettes

afterEach(() => setRandom())

test('a stored palette wins over the seed, and the same seed always gives the same palette', () => {
  setRandom(() => 0)
  expect(getPalette('PALETTE_7', 'a@b.c')).toEqual({
    background: '#56d492',
    foreground: '#f6fcfa',
  })
  expect(getPalette('UNASSIGNED')).toBe(AvatarPalettes.getUnassignedPalette())
  const seeded = getPalette(null, 'a@b.c')
  setRandom(() => 0.5)
  expect(getPalette('', 'a@b.c')).toBe(seeded)
  // The same with every version of the app.
  expect(seeded.background).toBe('#9a58a2')
})

test('seeds spread over all palettes', () => {
  const seeds = Array.from({ length: 1000 }, (_, index) => `person${index}@example.com`)
  expect(new Set(seeds.map((seed) => getPalette(null, seed))).size).toBe(40)
})

test('chance decides when there is neither id nor seed, and for an unknown id', () => {
  setRandom(() => 0)
  expect(getRandomAvatarPaletteId()).toBe('PALETTE_1')
  expect(getPalette()).toBe(getPalette('PALETTE_1'))
  setRandom(() => 0.9999)
  expect(getRandomAvatarPaletteId()).toBe('PALETTE_40')
  expect(getPalette('constructor', 'a@b.c')).toBe(getPalette('PALETTE_40'))
})
