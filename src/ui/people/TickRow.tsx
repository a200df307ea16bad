import { type ReactNode, useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { UserModel } from '../../models/people/UserModel'
import { MaterialIcon } from '../kit/MaterialIcon'
import { Touchable } from '../kit/Touchable'
import { useTheme } from '../kit/useTheme'

interface TickRowProps {
  user: UserModel
  /** The row keeps its own tick until this changes. */
  isSelected: boolean
  onSelect?: (user: UserModel) => void
  style: StyleProp<ViewStyle>
  children: ReactNode
}

/** A person who can be ticked. All of the row can be pressed. */
export function TickRow({ user, isSelected, onSelect, style, children }: TickRowProps) {
  const { colors } = useTheme()
  const [isTicked, setIsTicked] = useState(isSelected)
  const [lastGiven, setLastGiven] = useState(isSelected)
  if (isSelected !== lastGiven) {
    setLastGiven(isSelected)
    setIsTicked(isSelected)
  }
  const press = () => {
    setIsTicked(!isTicked)
    onSelect?.(user)
  }
  return (
    <Touchable
      role="checkbox"
      aria-checked={isTicked}
      label={user.get('fullname')}
      onPress={press}
      style={style}
    >
      {children}
      <MaterialIcon
        name={isTicked ? 'checkbox-marked' : 'checkbox-blank-outline'}
        color={isTicked ? colors.primary : colors.quiet}
      />
    </Touchable>
  )
}
