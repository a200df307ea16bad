/** A line drawn with a pen that has this width; its area can be filled as well. */
interface PenLine {
  path: string
  width: number
  isFilled?: boolean
}

export interface SvgDrawing {
  viewBox: string
  /** Belongs to the drawing: callers can't change it. */
  colour: string
  /** What the outline in `assets/icons/outlines.json` leaves out. */
  lines?: readonly PenLine[]
}

const BLUE = '#0090ff'
const WHITE = '#fff'

const textLines: PenLine[] = [{ path: 'M5.5 12.5H16.8M5.5 17H16.8M5.5 21.5H12.5', width: 1 }]

const turnedPhone: PenLine[] = [
  {
    path: 'M9.1 9.5H26.2A1.5 1.5 0 0 1 27.7 11V18.5A1.5 1.5 0 0 1 26.2 20H9.1A1.5 1.5 0 0 1 7.6 18.5V11A1.5 1.5 0 0 1 9.1 9.5Z',
    width: 2,
    isFilled: true,
  },
  { path: 'M2.2 12.5C3.5 5.8 9.9 1.6 17.6 1.6C23 1.6 27.7 3.6 30.6 7M31.2 1.8V7.6H25.4', width: 2 },
  {
    path: 'M33.1 17C31.8 23.7 25.4 27.9 17.7 27.9C12.3 27.9 7.6 25.9 4.7 22.5M4.1 27.7V21.9H9.9',
    width: 2,
  },
]

const phoneBox = '0 0 35.278 29.506'

export const svgDrawings = {
  'wb-note': { viewBox: '0 0 31 27.933', colour: '#3c90f1' },
  'wb-list': { viewBox: '0 0 31.001 23.672', colour: BLUE },
  'wb-notes': { viewBox: '0 0 30.523 27.389', colour: BLUE },
  'wb-image': { viewBox: '0 0 30 30', colour: BLUE },
  'wb-text': { viewBox: '0 0 26.812 30', colour: BLUE },
  'wb-attachment': { viewBox: '0 0 30 30', colour: '#0990fa' },
  'wb-section': { viewBox: '0 0 40 40', colour: BLUE },
  'wb-flowchart': { viewBox: '0 0 30 24', colour: BLUE },
  'wb-plus': { viewBox: '0 0 30 30', colour: WHITE },
  'wb-download': { viewBox: '0 0 30 30.008', colour: BLUE },
  'wb-delete': { viewBox: '0 0 26.885 31', colour: '#ff8586' },
  'wb-like': { viewBox: '0 0 30 30', colour: BLUE },
  'wb-lock': { viewBox: '0 0 24 30', colour: BLUE },
  'wb-pin': { viewBox: '0 0 22.3 30', colour: BLUE },
  'wb-styles': { viewBox: '0 0 30 30', colour: BLUE },
  'wb-public': { viewBox: '0 0 30 30', colour: BLUE },
  'wb-whiteboard': { viewBox: '0 0 33.094 25.538', colour: BLUE },
  'wb-document': { viewBox: '0 0 22.313 29.674', colour: BLUE, lines: textLines },
  'wb-mindmap': { viewBox: '0 0 33 22.895', colour: BLUE },
  'wb-project': { viewBox: '0 0 30 14.935', colour: BLUE },
  'wb-check': { viewBox: '0 0 30 24.059', colour: BLUE },
  'wb-chat': { viewBox: '0 0 30 30', colour: BLUE },
  'rotate-screen': { viewBox: phoneBox, colour: '#0092ff', lines: turnedPhone },
  'rotate-screen-white': { viewBox: phoneBox, colour: WHITE, lines: turnedPhone },
  filter: { viewBox: '0 0 350 350', colour: WHITE },
  'misc-edit': { viewBox: '0 0 31.177 31.001', colour: WHITE },
} as const satisfies Record<string, SvgDrawing>

export type SvgIconName = keyof typeof svgDrawings
