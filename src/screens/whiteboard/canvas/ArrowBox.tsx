import { BoardItemBox, type BoardItemBoxProps } from './BoardItemBox'
import type { BoardLayout } from './BoardLayout'
import { useFollowed } from './useFollowed'

/** An arrow, which goes along while a finger moves what it is tied to. */
export function ArrowBox({ layout, ...box }: BoardItemBoxProps & { layout: BoardLayout }) {
  const node = useFollowed(layout, 'follow', () => layout.getFollowing(box.node))
  return <BoardItemBox {...box} node={node} glides={box.glides && node === box.node} />
}
