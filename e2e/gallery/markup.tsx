/*
 * Shows texts in the app's markup, and pictures loaded by address, as sections of the gallery. The
 * entities are strings put together here; their ids, such as ann and board, have to match those in
 * the store that Message uses.
 */
import { View } from 'react-native'
import { RemotePicture } from '../../src/ui/markup/RemotePicture'
import { Message } from './markup/Message'
import type { Section } from './page/Gallery'

const ann = '<entity type="USER" id="ann" dynamiccontenttype="USER_NAME">Ann</entity>'
const task = '<entity type="TASK" id="task" dynamiccontenttype="TASK_NAME">A task</entity>'
const board = '<entity type="PROJECT" id="board" dynamiccontenttype="PROJECT_NAME">A board</entity>'
const mention = '<entity type="USER" id="bo" mention="true">@Bo Chen</entity>'

const notification = `${ann} changed the status of ${task} on ${board} to <value>In progress</value>, due <userdate date="2030-03-04T09:30:00.000Z" hastime="true"></userdate>.`

const PICTURE = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 90 60"><rect width="90" height="60" fill="#cfe6fd"/><circle cx="45" cy="30" r="18" fill="#0d84f6"/></svg>`

const address = `data:image/svg+xml,${encodeURIComponent(PICTURE)}`

/**
 * Comment, UnsafeLink and Pictures are function declarations, so they can be used above their own
 * lines; as constants they would fail when this list is built.
 */
export const sections: Section[] = [
  { title: 'Notification', Example: () => <Message text={notification} /> },
  { title: 'Coloured', Example: () => <Message text={notification} color="#00796b" /> },
  { title: 'Comment', Example: Comment },
  {
    title: 'Preview',
    Example: () => <Message text={`${mention} hi!`} highlightMentions={false} />,
  },
  { title: 'Unsafe link', Example: UnsafeLink },
  { title: 'Pictures', Example: Pictures },
]

function Comment() {
  // The text is markup, so a literal less-than sign or ampersand has to be written escaped.
  const text = `${mention} I'm done &lt;3 :tada:\nSee https://example.com/a/very/long/address/that/needs/more/than/one/line/on/a/phone?with=a&amp;query=too or write to ann@example.com. שלום ${task} :)`
  return <Message text={text} />
}

function UnsafeLink() {
  return <Message text={`<a class="autolinked-link" href="javascript:alert(1)">A trap</a>`} />
}

/**
 * The frame has the proportions of the drawing, 90 by 60. The added #svg makes the second address
 * differ from the first, as its use as a key requires, and the third names a picture that is
 * missing.
 */
function Pictures() {
  return (
    <View style={{ flexDirection: 'row', gap: 16 }}>
      {[address, `${address}#svg`, 'http://localhost:1/missing.png'].map((uri) => (
        <View key={uri} style={{ width: 90, height: 60 }}>
          <RemotePicture uri={uri} style={{ borderRadius: 8 }} />
        </View>
      ))}
    </View>
  )
}
