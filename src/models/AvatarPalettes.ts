import { createSeededRandom } from '../basics/createSeededRandom'
import { random } from '../platform/random'

export type AvatarPalette = { readonly background: string; readonly foreground: string }

/**
 * The ids are stored in users, chats and documents. The order counts: every client derives the same
 * colours from a seed.
 */
const PALETTES: Readonly<Record<string, AvatarPalette>> = {
  UNASSIGNED: { background: '#d8d8d8', foreground: '#ffffff' },
  PALETTE_1: { background: '#fd7d7f', foreground: '#f6fcfa' },
  PALETTE_2: { background: '#b5df3a', foreground: '#f6fcfa' },
  PALETTE_3: { background: '#d56afc', foreground: '#f6fcfa' },
  PALETTE_4: { background: '#d152e0', foreground: '#f6fcfa' },
  PALETTE_5: { background: '#ff9314', foreground: '#f6fcfa' },
  PALETTE_6: { background: '#f74f52', foreground: '#f6fcfa' },
  PALETTE_7: { background: '#56d492', foreground: '#f6fcfa' },
  PALETTE_8: { background: '#ed6fa4', foreground: '#f6fcfa' },
  PALETTE_9: { background: '#f7cf33', foreground: '#f6fcfa' },
  PALETTE_10: { background: '#e95048', foreground: '#f6fcfa' },
  PALETTE_11: { background: '#5fbf60', foreground: '#f6fcfa' },
  PALETTE_12: { background: '#77b1b2', foreground: '#f6fcfa' },
  PALETTE_13: { background: '#f02e69', foreground: '#f6fcfa' },
  PALETTE_14: { background: '#32beff', foreground: '#f6fcfa' },
  PALETTE_15: { background: '#009cff', foreground: '#f6fcfa' },
  PALETTE_16: { background: '#77c2e5', foreground: '#f6fcfa' },
  PALETTE_17: { background: '#d73636', foreground: '#f6fcfa' },
  PALETTE_18: { background: '#ab36d7', foreground: '#f6fcfa' },
  PALETTE_19: { background: '#fd6103', foreground: '#f6fcfa' },
  PALETTE_20: { background: '#853ba3', foreground: '#f6fcfa' },
  PALETTE_21: { background: '#9a58a2', foreground: '#f6fcfa' },
  PALETTE_22: { background: '#6aa691', foreground: '#f6fcfa' },
  PALETTE_23: { background: '#3d84a7', foreground: '#f6fcfa' },
  PALETTE_24: { background: '#41699e', foreground: '#f6fcfa' },
  PALETTE_25: { background: '#5a9c63', foreground: '#f6fcfa' },
  PALETTE_26: { background: '#ddaf44', foreground: '#f6fcfa' },
  PALETTE_27: { background: '#ea8343', foreground: '#f6fcfa' },
  PALETTE_28: { background: '#41a1be', foreground: '#f6fcfa' },
  PALETTE_29: { background: '#d7507e', foreground: '#f6fcfa' },
  PALETTE_30: { background: '#bb426b', foreground: '#f6fcfa' },
  PALETTE_31: { background: '#fffc18', foreground: '#626262' },
  PALETTE_32: { background: '#a1ff80', foreground: '#626262' },
  PALETTE_33: { background: '#92eff5', foreground: '#626262' },
  PALETTE_34: { background: '#ffd991', foreground: '#626262' },
  PALETTE_35: { background: '#92f5c3', foreground: '#626262' },
  PALETTE_36: { background: '#f7abea', foreground: '#626262' },
  PALETTE_37: { background: '#ffa891', foreground: '#626262' },
  PALETTE_38: { background: '#fff378', foreground: '#626262' },
  PALETTE_39: { background: '#c0df42', foreground: '#626262' },
  PALETTE_40: { background: '#fe8f9f', foreground: '#626262' },
}

const UNASSIGNED = PALETTES.UNASSIGNED as AvatarPalette

const PICKABLE_IDS = Object.keys(PALETTES).filter((id) => id !== 'UNASSIGNED')

/** The one at a fraction of the way through the list. */
const pickId = (fraction: number): string =>
  PICKABLE_IDS[Math.floor(fraction * PICKABLE_IDS.length)] as string

const findPalette = (id: string | null | undefined): AvatarPalette | undefined =>
  id && Object.hasOwn(PALETTES, id) ? PALETTES[id] : undefined

/** The colours of people without a picture, of group chats and of documents. */
export const AvatarPalettes = {
  getRandomAvatarPaletteId: (): string => pickId(random()),

  getUnassignedPalette: (): AvatarPalette => UNASSIGNED,

  /**
   * The palette of that id; without an id the one that belongs to the seed. With neither, and for
   * an unknown id, a new one by chance at each call.
   */
  getPalette(id?: string | null, seed?: string | null): AvatarPalette {
    const known = findPalette(id || (seed && pickId(createSeededRandom(seed)())))
    return known ?? (PALETTES[pickId(random())] as AvatarPalette)
  },
}
