import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { ListItem, type ListItemProps } from './ListItem'
import { MaterialIcon } from './MaterialIcon'

export interface ExpandingItemProps extends Omit<ListItemProps, 'onPress' | 'right'> {
  isInitiallyOpen?: boolean
  onToggle?: (isOpen: boolean) => void
  children: ReactNode
}

/** A list item that shows and hides what belongs to it. */
export function ExpandingItem({
  isInitiallyOpen = false,
  onToggle,
  children,
  ...item
}: ExpandingItemProps) {
  const [isOpen, setIsOpen] = useState(isInitiallyOpen)
  const toggle = () => {
    setIsOpen(!isOpen)
    onToggle?.(!isOpen)
  }
  return (
    <View>
      <ListItem
        {...item}
        onPress={toggle}
        right={<MaterialIcon name={isOpen ? 'chevron-up' : 'chevron-down'} />}
      />
      {isOpen && children}
    </View>
  )
}
