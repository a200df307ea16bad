export interface ThemeColours {
  primary: string
  primaryVariant: string
  secondary: string
  background: string
  surface: string
  error: string
  onPrimary: string
  onSurface: string
  onError: string
  /** Texts of second rank, and icons that wait for a press. */
  quiet: string
  /** Separators. */
  line: string
  /** The borders of fields and switches: without them nobody would see where to press. */
  outline: string
  /** The borders of buttons, whose words show where they are. */
  edge: string
  /** A faint ground for what is chosen, hovered or filled. */
  tint: string
  /** The text of a problem: `error` is a ground, too light to read. */
  problem: string
}

interface ThemeComponents {
  button: { radius: number; height: number }
  field: { background: string; radius: number }
  dialog: { radius: number }
  sheet: { radius: number }
}

/** Milliseconds that things take to change. */
interface ThemeDurations {
  selection: number
  /** Dialogs, menus and messages. */
  layer: number
  /** What fills the screen. */
  page: number
}

export interface KitTheme {
  colors: ThemeColours & {
    /** What shows through behind a dialog. */
    backdrop: string
    /** Short messages and tooltips are dark on the light app. */
    inverseSurface: string
    inverseOnSurface: string
    inversePrimary: string
  }
  components: ThemeComponents
  durations: ThemeDurations
}

/** Builds a theme from the colours that matter; the others follow from them. */
export function buildTheme(colours: ThemeColours, components: ThemeComponents): KitTheme {
  return {
    components,
    durations: { selection: 120, layer: 150, page: 220 },
    colors: {
      ...colours,
      backdrop: 'rgba(0,0,0,0.5)',
      inverseSurface: colours.onSurface,
      inverseOnSurface: colours.surface,
      inversePrimary: '#8cc6ff',
    },
  }
}
