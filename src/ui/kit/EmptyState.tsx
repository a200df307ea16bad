import type { ReactNode } from 'react'
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native'
import boards from '../../../assets/empty/boards.png'
import calendar from '../../../assets/empty/calendar.png'
import chats from '../../../assets/empty/chats.png'
import done from '../../../assets/empty/done.png'
import files from '../../../assets/empty/files.png'
import mindMaps from '../../../assets/empty/mindMaps.png'
import notifications from '../../../assets/empty/notifications.png'
import offline from '../../../assets/empty/offline.png'
import people from '../../../assets/empty/people.png'
import search from '../../../assets/empty/search.png'
import tasks from '../../../assets/empty/tasks.png'
import whiteboards from '../../../assets/empty/whiteboards.png'
import { Button, type ButtonProps } from './Button'
import { space } from './tokens'
import { typography } from './typography'
import { usePictureHeight } from './usePictureHeight'

/**
 * What an empty place will hold, or why it is empty: everything is `done`, a `search` or filter found
 * nothing, or the service is out of reach (`offline`).
 */
const emptyDrawings = {
  boards,
  calendar,
  chats,
  done,
  files,
  mindMaps,
  notifications,
  offline,
  people,
  search,
  tasks,
  whiteboards,
} satisfies Record<string, ImageSourcePropType>

export interface EmptyStateProps {
  drawing: keyof typeof emptyDrawings
  /** What will be here, or what went wrong, in a sentence. */
  text?: ReactNode
  /** Makes the first of what will be here. Where it only tries again, its `kind` is "outlined". */
  action?: Pick<ButtonProps, 'label' | 'onPress' | 'kind' | 'icon' | 'isBusy'>
}

/** Fills a screen or a list that has nothing to show. */
export function EmptyState({ drawing, text, action }: EmptyStateProps) {
  const height = usePictureHeight(120, 330)
  return (
    <View style={[styles.area, height === 0 && styles.first]}>
      <Image
        source={emptyDrawings[drawing]}
        aria-hidden
        style={{ width: (height * 4) / 3, height }}
      />
      {text && <Text style={[typography.body1, styles.text]}>{text}</Text>}
      {action && <Button kind="contained" {...action} />}
    </View>
  )
}

const styles = StyleSheet.create({
  area: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.edge,
    padding: space.alone,
  },
  // The middle of what a low window scrolls may be out of sight.
  first: { justifyContent: 'flex-start' },
  text: { maxWidth: 360, textAlign: 'center' },
})
