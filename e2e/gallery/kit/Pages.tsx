/*
 * Shows empty states, pictures and a whole page with bar, banner, rows and foot. Pictures are
 * given as data URIs, so none of them depends on a network connection.
 */
import { useWindowDimensions, View } from 'react-native'
import { Banner } from '../../../src/ui/kit/Banner'
import { Button } from '../../../src/ui/kit/Button'
import { Divider } from '../../../src/ui/kit/Divider'
import { EmptyState, type EmptyStateProps } from '../../../src/ui/kit/EmptyState'
import { ListHeader } from '../../../src/ui/kit/ListHeader'
import { ListItem } from '../../../src/ui/kit/ListItem'
import { Picture } from '../../../src/ui/kit/Picture'
import { ScreenPage } from '../../../src/ui/page/ScreenPage'

/**
 * Stands in for handlers where a press should have no result.
 */
const nothing = () => {}

/**
 * The three differ in their action: one with the default kind, none at all, and an outlined one.
 */
const EMPTY: EmptyStateProps[] = [
  {
    drawing: 'tasks',
    text: 'Tasks that you plan for today stand here.',
    action: { label: 'Plan a task', onPress: nothing },
  },
  { drawing: 'search', text: 'No task has all these tags.' },
  {
    drawing: 'offline',
    text: "Your chats can't be loaded without a connection.",
    action: { label: 'Try again', kind: 'outlined', onPress: nothing },
  },
]

/**
 * Returns an array, so each element needs a key; the drawing's name serves, which means a drawing
 * may occur only once in `EMPTY`.
 */
export function EmptyStates() {
  return EMPTY.map((state) => <EmptyState key={state.drawing} {...state} />)
}

/**
 * The encoding is needed because the '#' of the colour would otherwise start the fragment of the
 * URI and cut the drawing short.
 */
const DRAWING = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 4 3"><path fill="#83ce52" d="M0 0h4v3H0z"/></svg>',
)}`

export function Pictures() {
  // The same 4 to 3 ratio as the drawing's `viewBox`: 120 by 90. One picture has a valid source,
  // one has data that is no image, and one has no source.
  const size = { width: 120, height: 90 }
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 16 }}>
      <Picture uri={DRAWING} label="A meadow" style={size} />
      <Picture uri="data:image/png;base64,broken" icon="map-outline" style={size} />
      <Picture style={size} />
    </View>
  )
}

export function WholePage() {
  // Gives the page a definite height to fill, and follows the window when it is resized or turned.
  const { height } = useWindowDimensions()
  return (
    <View style={{ height }}>
      <ScreenPage
        title="Members"
        onClose={nothing}
        bar={{ rightActions: [{ key: 'add', label: 'ADD', show: 'always' }] }}
        top={<Banner text="Only the owner can change who is in." />}
        foot={<Button kind="contained" label="Invite" onPress={nothing} />}
      >
        <ListHeader title="In this board" right="2" />
        <ListItem title="Anna Lindqvist" text="Owner" icon="account" onPress={nothing} />
        <Divider inset={56} />
        <ListItem title="Ben Okafor" icon="account" onPress={nothing} />
      </ScreenPage>
    </View>
  )
}
