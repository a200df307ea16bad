import { useEntityValue } from '../../../ui/base/useEntityValue'
import { BoardItemBox, type BoardItemBoxProps } from './BoardItemBox'
import type { BoardLayout } from './BoardLayout'

/** An arrow, which goes along while a finger moves what it is tied to. */
export function ArrowBox({ layout, ...box }: BoardItemBoxProps & { layout: BoardLayout }) {
  const node = useEntityValue(layout, 'follow', () => layout.getFollowing(box.node))
  return <BoardItemBox {...box} node={node} glides={box.glides && node === box.node} />
}
