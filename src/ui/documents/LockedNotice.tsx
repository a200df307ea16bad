import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { GroupStyle } from '../../models/boards/groupAttributes'
import { WrapperIcon } from '../icons/WrapperIcon'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'
import { getStyleColors } from '../theme/ThemeRegistry'
import { Text } from '../widgets/Text'

interface LockedNoticeProps {
  themeStyle: GroupStyle
  /** Why nothing can be changed. */
  children: ReactNode
}

/** Stands above all that can't be changed. */
export function LockedNotice({ themeStyle, children }: LockedNoticeProps) {
  const { uiDetail, uiFill } = getStyleColors(themeStyle).group
  return (
    <View role="status" style={[styles.notice, { backgroundColor: `${uiFill}33` }]}>
      <WrapperIcon name="locked" size={40} color={uiDetail} />
      <Text style={[typography.body1, styles.text]}>{children}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  notice: { flexDirection: 'row', alignItems: 'center', gap: space.edge, padding: space.edge },
  text: { flex: 1 },
})
