import { useLowerEdge } from '../kit/window/useLowerEdge'

/** Between what floats and the device's own bar. */
const GAP = 8

/** How far above the lower end of a screen something floats: as wanted, or higher where a bar lies there. */
export const useFloatingBottom = (wanted = 30): number => Math.max(wanted, useLowerEdge() + GAP)
