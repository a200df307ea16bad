import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { ListItem, type ListItemProps } from './ListItem'
import { MaterialIcon } from './MaterialIcon'
import { FadeInView } from './motion/fading'
import { useTheme } from './useTheme'

interface ExpandingItemProps extends Omit<ListItemProps, 'onPress' | 'right'> {
  isInitiallyOpen?: boolean
  children: ReactNode
}

/** A list item that shows and hides what belongs to it. */
export function ExpandingItem({ isInitiallyOpen = false, children, ...item }: ExpandingItemProps) {
  const { durations } = useTheme()
  const [isOpen, setIsOpen] = useState(isInitiallyOpen)
  return (
    <View>
      <ListItem
        {...item}
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        right={<MaterialIcon name={isOpen ? 'menu-up' : 'menu-down'} />}
      />
      {isOpen && <FadeInView duration={durations.layer}>{children}</FadeInView>}
    </View>
  )
}
