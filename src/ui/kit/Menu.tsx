import { type ReactElement, type ReactNode, type RefObject, useRef, useState } from 'react'
import { type LayoutChangeEvent, ScrollView, StyleSheet, View } from 'react-native'
import type { IconSource } from './KitIcon'
import { Layer, type LayerRole } from './layers/Layer'
import { useAnchor } from './layers/useAnchor'
import { MenuItem } from './MenuItem'
import { elevation } from './motion/elevation'
import { useTheme } from './useTheme'

export interface MenuEntry {
  key: string
  label: string
  icon?: IconSource
  trailingIcon?: ReactElement
  onPress?: () => void
  disabled?: boolean
  /** In menus that set something: whether it is set to this. */
  isChosen?: boolean
}

interface MenuProps {
  isOpen: boolean
  onClose: () => void
  /** What the menu opens at. */
  trigger: ReactNode
  entries?: readonly MenuEntry[]
  /** For menus with contents of their own. */
  children?: ReactNode
  /** As wide as its trigger, at least. */
  isTriggerWide?: boolean
  /** For long lists, which scroll sooner than where the screen ends. */
  maxHeight?: number
  /** How far the entries are scrolled at first. */
  scrolledBy?: number
  role?: LayerRole
}

/** A small list that opens at its trigger. It closes before the chosen entry acts. */
export function Menu({ isOpen, trigger, ...rest }: MenuProps) {
  const triggerView = useRef<View>(null)
  return (
    <>
      <View ref={triggerView} collapsable={false}>
        {trigger}
      </View>
      {isOpen && <OpenMenu triggerView={triggerView} {...rest} />}
    </>
  )
}

type OpenMenuProps = Omit<MenuProps, 'isOpen' | 'trigger'> & {
  triggerView: RefObject<View | null>
}

/** Only an open one follows the window and the keyboard: a long list has many menus. */
function OpenMenu({
  triggerView,
  onClose,
  entries = [],
  children,
  isTriggerWide = false,
  maxHeight = Number.POSITIVE_INFINITY,
  scrolledBy = 0,
  role = 'menu',
}: OpenMenuProps) {
  const { colors } = useTheme()
  const [size, setSize] = useState<{ width: number; height: number } | null>(null)
  const { anchor, place } = useAnchor(triggerView, size)
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setSize({ width: layout.width, height: Math.min(layout.height, maxHeight) })
  return (
    <Layer isVisible={anchor !== null} onClose={onClose} backdrop="clear" role={role}>
      <View
        style={[
          styles.box,
          elevation(10),
          { backgroundColor: colors.surface },
          isTriggerWide && { minWidth: anchor?.width },
          place && { ...place, maxHeight: Math.min(place.maxHeight, maxHeight) },
          !size && styles.unmeasured,
        ]}
      >
        <ScrollView keyboardShouldPersistTaps="handled" contentOffset={{ x: 0, y: scrolledBy }}>
          <View onLayout={onLayout} style={styles.list}>
            {entries.map((entry) => (
              <MenuItem key={entry.key} entry={entry} onClose={onClose} />
            ))}
            {children}
          </View>
        </ScrollView>
      </View>
    </Layer>
  )
}

const styles = StyleSheet.create({
  box: { position: 'absolute', minWidth: 180, maxWidth: 320, borderRadius: 12 },
  // At the end of the window its texts would have no room.
  unmeasured: { left: 0, opacity: 0 },
  list: { paddingVertical: 8 },
})
