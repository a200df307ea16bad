import type { ConnectionLook } from '../../../../layout/drawing/types'
import { MIN_WIDTH } from './FarPaths'
import { PaperMapBranch } from './PaperMapBranch'

interface ConnectionsProps {
  connections: readonly ConnectionLook[]
  zoom: number
  /** Names a line within the page. */
  getId: (id: string) => string
}

/** The lines between branches that people have joined, below all else. */
export const Connections = ({ connections, zoom, getId }: ConnectionsProps) =>
  connections.map(({ id, line }) => {
    const least = MIN_WIDTH / zoom
    const seen = line.width < least ? { ...line, width: least } : line
    return <PaperMapBranch key={id} id={getId(id)} line={seen} />
  })
