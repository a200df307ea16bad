/**
 * The icons of the Material Design set that the app shows. They stand in the icon font, in this order:
 * add new ones at the end, then run `npm run icons`.
 */
const names = [
  'account',
  'account-multiple',
  'alert-circle',
  'arrow-left',
  'arrow-right',
  'at',
  'bell-outline',
  'bug',
  'calendar',
  'camera',
  'cellphone',
  'check',
  'checkbox-blank-outline',
  'checkbox-marked',
  'checkbox-multiple-marked-outline',
  'chevron-down',
  'chevron-up',
  'close',
  'close-circle',
  'content-copy',
  'delete',
  'dots-vertical',
  'download',
  'email-outline',
  'eye',
  'eye-off',
  'file-document',
  'filter-variant',
  'format-align-center',
  'format-align-justify',
  'format-align-left',
  'format-align-right',
  'format-bold',
  'google-circles-communities',
  'image',
  'information-outline',
  'link',
  'link-variant',
  'lock',
  'magnify',
  'map-outline',
  'menu',
  'menu-down',
  'menu-up',
  'nuke',
  'open-in-new',
  'plus',
  'radiobox-blank',
  'radiobox-marked',
  'refresh',
  'send',
  'sort-ascending',
  'sort-descending',
  'theme-light-dark',
  'translate',
  'trash-can-outline',
  'wifi-strength-off',
] as const

export type MaterialIconName = (typeof names)[number]

/** Behind the app's own icons. */
const FIRST_CODE_POINT = 0xf000

export const materialGlyphs = Object.fromEntries(
  names.map((name, position) => [name, FIRST_CODE_POINT + position]),
) as Record<MaterialIconName, number>
