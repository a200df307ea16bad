import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { ListItem, type ListItemProps } from './ListItem'
import { MaterialIcon } from './MaterialIcon'
import { useEntrance } from './useEntrance'
import { useTheme } from './useTheme'

interface ExpandingItemProps extends Omit<ListItemProps, 'onPress' | 'right'> {
  isInitiallyOpen?: boolean
  children: ReactNode
}

/** A list item that shows and hides what belongs to it. */
export function ExpandingItem({ isInitiallyOpen = false, children, ...item }: ExpandingItemProps) {
  const [isOpen, setIsOpen] = useState(isInitiallyOpen)
  return (
    <View>
      <ListItem
        {...item}
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        right={<MaterialIcon name={isOpen ? 'menu-up' : 'menu-down'} />}
      />
      {isOpen && <Content>{children}</Content>}
    </View>
  )
}

function Content({ children }: { children: ReactNode }) {
  const { durations } = useTheme()
  const progress = useEntrance(durations.layer)
  const fade = useAnimatedStyle(() => ({ opacity: progress.value }))
  return <Animated.View style={fade}>{children}</Animated.View>
}
