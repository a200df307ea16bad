export interface Connector {
  start: 'arrow' | 'dot' | 'straight' | 'none'
  /** How the line is drawn. */
  middle: 'solid' | 'dashed' | 'dotted'
  end: 'arrow' | 'dot' | 'straight' | 'none'
  shape: 'curve' | 'tapered' | 'zigzag' | 'wave'
}

/** What is offered for lines. Among them is the one that each style of a map begins with. */
export const connectorOptions: readonly Connector[] = [
  { start: 'straight', middle: 'solid', end: 'straight', shape: 'curve' },
  { start: 'straight', middle: 'solid', end: 'straight', shape: 'tapered' },
  { start: 'none', middle: 'solid', end: 'arrow', shape: 'curve' },
  { start: 'arrow', middle: 'solid', end: 'arrow', shape: 'curve' },
  { start: 'dot', middle: 'solid', end: 'dot', shape: 'curve' },
  { start: 'straight', middle: 'dashed', end: 'straight', shape: 'curve' },
  { start: 'straight', middle: 'dotted', end: 'straight', shape: 'curve' },
  { start: 'dot', middle: 'dashed', end: 'arrow', shape: 'curve' },
  { start: 'straight', middle: 'solid', end: 'straight', shape: 'zigzag' },
  { start: 'straight', middle: 'solid', end: 'straight', shape: 'wave' },
]

/** -1 for a line that isn't offered. New relationships have no shape of their own: they are curves. */
export const getConnectorShapeIndex = (
  line: Record<keyof Connector, string | null | undefined>,
): number =>
  connectorOptions.findIndex(
    ({ start, middle, end, shape }) =>
      start === line.start &&
      middle === line.middle &&
      end === line.end &&
      shape === (line.shape ?? 'curve'),
  )
