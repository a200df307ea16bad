import { buildTheme, type KitTheme, type ThemeColours } from './buildTheme'
import { radius } from './tokens'

const colours: ThemeColours = {
  primary: '#0d84f6',
  primaryVariant: '#0870d4',
  secondary: '#0048be',
  background: '#ffffff',
  surface: '#ffffff',
  error: '#ecb6b6',
  onPrimary: '#ffffff',
  onSurface: '#3c3f43',
  onError: '#ffffff',
  quiet: '#646b78',
  line: '#e3e7ee',
  outline: '#868f9e',
  edge: '#c5ccd8',
  tint: '#eaf3fe',
  problem: '#b00020',
}

/** How the app looks: change it here. */
export const theme: KitTheme = buildTheme(colours, {
  button: { radius: 20, height: 40 },
  field: { background: '#ffffff', radius: radius.field },
  dialog: { radius: radius.dialog },
  sheet: { radius: radius.sheet },
})
