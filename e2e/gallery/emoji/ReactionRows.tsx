/*
 * Shows feed entries with their reactions and lets the user add one to those that allow it. One
 * picker serves all the rows: pressing a row's add button stores its item in `active`, which opens
 * the picker, and the pick is written to that item through the store. Closing the picker clears
 * `active`.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { BaseModel, EntityAttributes } from '../../../src/entities/BaseModel'
import { PatchBuilder } from '../../../src/entities/PatchBuilder'
import { AddReactionButton } from '../../../src/ui/emoji/AddReactionButton'
import { EmojiPicker } from '../../../src/ui/emoji/EmojiPicker'
import { Reactions } from '../../../src/ui/emoji/Reactions'
import { typography } from '../../../src/ui/kit/typography'
import { feed, store } from './feed'

export function ReactionRows() {
  const [active, setActive] = useState<BaseModel | null>(null)
  const addReaction = ({ native }: { native: string }) => {
    // Closes the picker. The variable `active` still holds the item during this call, so the check
    // and the update below work on the right entry.
    setActive(null)
    // Who reacted and with what, without the time. The patch builder gets it as a separate
    // argument next to the full record.
    const own = { addedBy: 'me', emoji: native }
    const reaction = { ...own, addedAt: '2026-05-02T10:00:00.000Z' }
    const patches = new PatchBuilder<EntityAttributes>()
      .add('reactions', reaction, own)
      .getPatches()
    if (active) store.updateEntity({ entity: active, patches })
  }
  return (
    <View style={{ gap: 16 }}>
      <Entry item={feed.few} text="The new pages are online" onPressAdd={setActive} />
      <Entry item={feed.many} text="Everybody reacted to this one" onPressAdd={setActive} />
      <Entry item={feed.closed} text="Without the right to react" />
      <EmojiPicker
        visible={active !== null}
        onSelect={addReaction}
        onPressClose={() => setActive(null)}
      />
    </View>
  )
}

/**
 * `onPressAdd` doubles as the right to react: without it, the row passes false as the permission
 * and shows no add button.
 */
interface EntryProps {
  item: (typeof feed)['few']
  text: string
  onPressAdd?: (item: BaseModel) => void
}

function Entry({ item, text, onPressAdd }: EntryProps) {
  return (
    <View role="article" aria-label={text} style={{ gap: 8 }}>
      <Text style={typography.body2}>{text}</Text>
      <View style={styles.row}>
        <Reactions
          parent={item}
          reactions={item.get('reactions')}
          hasUpdateReactionsPermission={onPressAdd !== undefined}
          keyPrepend={item.id}
          styles={{ reactionsContainer: { flex: 1 } }}
        />
        {onPressAdd && <AddReactionButton onButtonPress={() => onPressAdd(item)} />}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
})
