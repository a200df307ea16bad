import type { ReactElement } from 'react'
import type { MaterialIconName } from '../icons/materialIcons'
import { MaterialIcon } from './MaterialIcon'

/** The name of a Material Design icon, any element, or what draws one in a given size and colour. */
export type IconSource =
  MaterialIconName | ReactElement | ((look: { size: number; color: string }) => ReactElement | null)

interface KitIconProps {
  icon: IconSource
  size: number
  color: string
}

/** Draws whatever a widget of the kit was given as its icon. */
export function KitIcon({ icon, size, color }: KitIconProps) {
  if (typeof icon === 'function') return icon({ size, color })
  if (typeof icon === 'string') return <MaterialIcon name={icon} size={size} color={color} />
  return icon
}
