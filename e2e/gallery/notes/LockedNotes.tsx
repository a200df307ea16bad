/*
 * Shows the notes editor twice while `userIdEditing` names somebody: once with an id this module
 * adds to the pickers' store, and once with free text in place of an id and no notes.
 */
import { View } from 'react-native'
import { HtmlEditor } from '../../../src/ui/notes/HtmlEditor'
import { store } from '../pickers/store'

/**
 * Runs on import, before either editor renders, so that `ann` already has a name to show.
 */
const users = store.getCollection('USER')
users.add(users.build({ _id: 'ann', fullname: 'Ann Lee' }))

const locked = (userIdEditing: string, html: string) => (
  <View style={{ height: 160 }}>
    <HtmlEditor
      html={html}
      placeholder="Add notes here"
      disabled={false}
      userIdEditing={userIdEditing}
      getImageUploadParams={() => ({ authToken: '', entityType: 'TASK', entityId: 'task' })}
      imageUploadURL=""
      onSave={() => {}}
    />
  </View>
)

export function LockedNotes() {
  return (
    <>
      {locked('ann', '<p>Two days, <b>eleven pieces</b>, one photographer.</p>')}
      {locked('somebody who has left', '')}
    </>
  )
}
