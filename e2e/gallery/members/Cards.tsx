/*
 * Shows user cards in their different kinds, for assignees and for members of boards and maps, and
 * a field for free tags. Nearly all cards are given a user id; the invited person is a model made
 * here instead.
 */
import { useState } from 'react'
import { Text, View } from 'react-native'
import { UserModel } from '../../../src/models/people/UserModel'
import { TagInput } from '../../../src/ui/people/TagInput'
import { emptyTagField, type TagField as TagFieldState } from '../../../src/ui/people/tagField'
import { UserCard } from '../../../src/ui/people/UserCard'
import { store } from './store'

const IDS = ['me', 'adam', 'long']

/**
 * Goes to the card as user, not as userId, and has the email address for a name.
 */
const invited = new UserModel({ email: 'ann@example.com', fullname: 'ann@example.com' })

export function AssigneeCards() {
  return (
    <View>
      <UserCard userId="zoe" extraDetailsContent={<Text>(away)</Text>} />
      <UserCard userId="nobody" />
      <UserCard userId="zoe" cardType="ASSIGNMENT" />
      <UserCard userId="long" cardType="ASSIGNMENT" removeButtonPosition="right" />
      <UserCard
        userId="adam"
        cardType="ASSIGNMENT"
        removeButtonPosition="right"
        canRemove={false}
      />
    </View>
  )
}

/**
 * adam appears for board and for strict with otherwise equal props, so the two projects can be
 * compared. The last card is of the PROJECT kind but gets no project.
 */
export function MemberCards() {
  const projects = store.getCollection('PROJECT')
  return (
    <View>
      {IDS.map((id) => (
        <UserCard
          key={id}
          userId={id}
          cardType="PROJECT"
          project={projects.get('board')}
          showProjectPermissions
        />
      ))}
      <UserCard
        userId="adam"
        cardType="PROJECT"
        project={projects.get('strict')}
        showProjectPermissions
      />
      <UserCard
        userId="adam"
        cardType="PAPER"
        paper={store.getCollection('PAPER').get('map')}
        showPaperPermissions
      />
      <UserCard user={invited} cardType="PAPER" showPaperPermissions />
      <UserCard userId="zoe" cardType="PROJECT" />
    </View>
  )
}

export function FreeTags() {
  // emptyTagField fills the other parts of the field before tags replaces its own. The state lives
  // here, so the input shows whatever onUpdate last stored.
  const [field, setField] = useState<TagFieldState>({
    ...emptyTagField,
    tags: ['garden', 'summer'],
  })
  return <TagInput rules={{ type: 'TAG' }} field={field} onUpdate={setField} />
}
