import { type ReactNode, useRef, useState } from 'react'
import { View } from 'react-native'
import { nextTurn } from '../../platform/turn'
import { ListItem, type ListItemProps } from './ListItem'
import { MaterialIcon } from './MaterialIcon'
import { FadeInView } from './motion/fading'
import { useTheme } from './useTheme'
import { revealView } from './window/revealView'

interface ExpandingItemProps extends Omit<ListItemProps, 'onPress' | 'right'> {
  isInitiallyOpen?: boolean
  children: ReactNode
}

/** A list item that shows and hides what belongs to it. */
export function ExpandingItem({ isInitiallyOpen = false, children, ...item }: ExpandingItemProps) {
  const { durations } = useTheme()
  const [isOpen, setIsOpen] = useState(isInitiallyOpen)
  const whole = useRef<View>(null)
  const toggle = () => {
    setIsOpen(!isOpen)
    // What opens at the lower edge would go unseen.
    if (!isOpen) nextTurn(() => revealView(whole.current))
  }
  return (
    <View ref={whole}>
      <ListItem
        {...item}
        aria-expanded={isOpen}
        onPress={toggle}
        right={<MaterialIcon name={isOpen ? 'menu-up' : 'menu-down'} />}
      />
      {isOpen && <FadeInView duration={durations.layer}>{children}</FadeInView>}
    </View>
  )
}
