import { MD3LightTheme, type MD3Theme } from 'react-native-paper'

export interface ThemeColours {
  primary: string
  primaryVariant: string
  secondary: string
  secondaryVariant: string
  background: string
  surface: string
  error: string
  onPrimary: string
  onSecondary: string
  onBackground: string
  onSurface: string
  onError: string
  /** Texts of second rank, and icons that wait for a press. */
  quiet: string
  /** Separators. */
  line: string
  /** The borders of fields and buttons. */
  outline: string
  /** A faint ground for what is chosen, hovered or filled. */
  tint: string
  /** The text of a problem: `error` is a ground, too light to read. */
  problem: string
}

export interface ThemeComponents {
  button: { radius: number; height: number }
  field: { background: string; radius: number }
  dialog: { radius: number }
}

/** Milliseconds that things take to change. */
export interface ThemeDurations {
  layer: number
  selection: number
}

export interface KitTheme extends Omit<MD3Theme, 'colors'> {
  colors: MD3Theme['colors'] & ThemeColours
  components: ThemeComponents
  durations: ThemeDurations
}

/** Builds a theme from the colours that matter; the library's own roles follow from them. */
export function buildTheme(colours: ThemeColours, components: ThemeComponents): KitTheme {
  const { surface, quiet, line, tint } = colours
  const ground = { level0: 'transparent', level1: surface, level2: surface }
  return {
    ...MD3LightTheme,
    roundness: 4,
    components,
    durations: { layer: 150, selection: 120 },
    colors: {
      ...MD3LightTheme.colors,
      ...colours,
      primaryContainer: tint,
      onPrimaryContainer: colours.primaryVariant,
      secondaryContainer: tint,
      onSecondaryContainer: colours.onSurface,
      surfaceVariant: tint,
      onSurfaceVariant: quiet,
      outlineVariant: line,
      inversePrimary: '#8cc6ff',
      inverseSurface: colours.onSurface,
      inverseOnSurface: surface,
      backdrop: 'rgba(28, 34, 48, 0.45)',
      elevation: { ...ground, level3: surface, level4: surface, level5: surface },
    },
  }
}
