import { type ReactNode, useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { UserModel } from '../../models/people/UserModel'
import { CheckMark } from '../kit/CheckMark'
import { Touchable } from '../kit/Touchable'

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
      <CheckMark isChecked={isTicked} />
    </Touchable>
  )
}
