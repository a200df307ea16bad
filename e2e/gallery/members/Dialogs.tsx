/*
 * Opens the member dialog with different settings and writes what was saved on the page.
 * OpenDialog does the work for all examples, which differ only in the kind of dialog, the people
 * to choose from and the way it was reached.
 */
import { useState } from 'react'
import { Text, View } from 'react-native'
import { Button } from '../../../src/ui/kit/Button'
import { MembersModal, type MembersModalProps } from '../../../src/ui/people/MembersModal'
import { crowdIds } from './store'

type Settings = Pick<MembersModalProps, 'viewType' | 'selectableUserIds' | 'hasContacts'>

/** Opens at once; what was chosen then stands on the page. */
function OpenDialog({ isFromTask = false, ...settings }: Settings & { isFromTask?: boolean }) {
  // One value serves both dialogs, so they are never open together. From chosen, the add button
  // leads to add-members, and closing that leads back to chosen; closing chosen gives null, until
  // the Open button starts again.
  const [visible, setVisible] = useState<'chosen' | 'add-members' | null>('chosen')
  // Holds all arguments of onSaveChanges as one JSON list. Saving alone does not hide the dialog
  // here; that waits for onCloseModal.
  const [saved, setSaved] = useState('')
  return (
    <View style={{ padding: 16, gap: 16 }}>
      <Button label="Open" kind="outlined" onPress={() => setVisible('chosen')} />
      <Text role="status">{saved}</Text>
      <MembersModal
        {...settings}
        onPressAddMembersToProject={isFromTask ? () => setVisible('add-members') : null}
        isVisible={visible === 'chosen'}
        onCloseModal={() => setVisible(null)}
        onSaveChanges={(...chosen) => setSaved(JSON.stringify(chosen))}
      />
      <MembersModal
        viewType="ADD_MEMBERS_TO_PROJECT"
        selectableUserIds={[]}
        isVisible={visible === 'add-members'}
        onCloseModal={() => setVisible('chosen')}
        onSaveChanges={() => {}}
      />
    </View>
  )
}

const PEOPLE = ['zoe', 'adam', 'long', 'pending', 'nobody']

export const AddToBoard = () => (
  <OpenDialog viewType="ADD_MEMBERS_TO_PROJECT" selectableUserIds={PEOPLE} hasContacts />
)

export const AddToMap = () => (
  <OpenDialog viewType="ADD_MEMBERS_TO_PAPER" selectableUserIds={[]} hasContacts />
)

export const AddToWhiteboard = () => (
  <OpenDialog viewType="ADD_MEMBERS_TO_PROJECT_BOARD" selectableUserIds={crowdIds} hasContacts />
)

/**
 * isFromTask gives the dialog its way to the second one; without it, as in NobodyToAssign, null is
 * passed.
 */
export const Assign = () => (
  <OpenDialog viewType="ASSIGN_MEMBERS_TO_TASK" selectableUserIds={PEOPLE} isFromTask />
)

export const NobodyToAssign = () => (
  <OpenDialog viewType="ASSIGN_MEMBERS_TO_TASK" selectableUserIds={[]} />
)
