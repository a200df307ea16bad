import { useEntityValue } from '../../../ui/base/useEntityValue'
import { BoardItemBox, type BoardItemBoxProps } from './BoardItemBox'
import type { WhiteboardLayout } from './WhiteboardLayout'

/** An arrow, which goes along while a finger moves what it is tied to. */
export function ArrowBox({ layout, ...box }: BoardItemBoxProps & { layout: WhiteboardLayout }) {
  const node = useEntityValue(layout, 'follow', () => layout.getFollowing(box.node))
  return <BoardItemBox {...box} node={node} glides={box.glides && node === box.node} />
}
