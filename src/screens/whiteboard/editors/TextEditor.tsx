import { useRef } from 'react'
import { View } from 'react-native'
import { isEqual } from '../../../app/isEqual'
import { useTranslation } from '../../../i18n/useTranslation'
import { textToDraft } from '../../../text/richText/rteToDraft'
import type { DraftContent } from '../../../text/richText/types'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useRteInputState } from '../../../ui/richtext/RteInput'
import { hasItemRight } from '../../../ui/rights/whiteboardRights'
import { EditorFrame } from './EditorFrame'
import { MainInput } from './MainInput'
import { type EditorProps, useEditing } from './useEditing'

/** Free text. Whoever leaves the field has done with it, except for the buttons above. */
export function TextEditor(props: EditorProps) {
  const { item } = props
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const [text, setText] = useRteInputState()
  const stored = useRef<DraftContent>(undefined)
  const before = useRef<unknown>(undefined)
  const hasFocus = useRef(false)
  const isOurs = () => stored.current !== undefined && isEqual(item.getText(), stored.current)
  const getWords = () => item.getShownText() || item.getName() || ''
  const { done, cancel } = useEditing(props, {
    isChanged: text !== undefined,
    save() {
      // Once for each text: others may have written there since.
      if (!text || text === stored.current) return
      if (!isOurs()) before.current = item.getText() ?? textToDraft(getWords())
      stored.current = text
      item.setText(entityManager, text)
    },
    // Whoever has left the app and come back gets the text of before, too, unless others wrote there.
    undo: () => isOurs() && item.setText(entityManager, before.current),
    savesAlways: true,
  })
  const latest = useRef(done)
  latest.current = done
  const endEditing = () => {
    hasFocus.current = false
    // By then it is known what has the focus now.
    setTimeout(() => {
      if (!hasFocus.current && hasItemRight(item, 'edit', entityManager)) latest.current()
    })
  }
  const follow = () => {
    hasFocus.current = true
  }
  return (
    <View onFocus={follow} style={{ flex: 1 }}>
      <EditorFrame title={t('Text')} closeLabel={t('Cancel')} onClose={cancel} onDone={done}>
        <MainInput item={item} onChange={setText} onEndEditing={endEditing} />
      </EditorFrame>
    </View>
  )
}
