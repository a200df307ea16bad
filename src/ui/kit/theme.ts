import { radius } from './tokens'

const WHITE = '#ffffff'
const TEXT = '#3c3f43'

/** How the app looks: change it here. */
export const theme = {
  colors: {
    primary: '#0d84f6',
    primaryVariant: '#0870d4',
    secondary: '#0048be',
    background: WHITE,
    surface: WHITE,
    /** A ground for what is wrong, too light for words. */
    error: '#ecb6b6',
    onPrimary: WHITE,
    onSurface: TEXT,
    /** Texts of second rank, and icons that wait for a press. */
    quiet: '#646b78',
    /** Separators. */
    line: '#e3e7ee',
    /** The borders of fields and switches: without them nobody would see where to press. */
    outline: '#868f9e',
    /** The borders of buttons, whose words show where they are. */
    edge: '#c5ccd8',
    /** A faint ground for what is chosen, hovered or filled. */
    tint: '#eaf3fe',
    /** The text of a problem. */
    problem: '#b00020',
    /** What shows through behind a dialog. */
    backdrop: 'rgba(0,0,0,0.5)',
    /** Short messages and tooltips are dark on the light app. */
    inverseSurface: TEXT,
    inverseOnSurface: WHITE,
    inversePrimary: '#8cc6ff',
  },
  components: {
    button: { radius: 20, height: 40 },
    field: { background: WHITE, radius: radius.field },
    dialog: { radius: radius.dialog },
    sheet: { radius: radius.sheet },
  },
  /** Milliseconds that things take to change. */
  durations: {
    selection: 120,
    /** Dialogs, menus and messages. */
    layer: 150,
    /** What fills the screen. */
    page: 220,
  },
}
