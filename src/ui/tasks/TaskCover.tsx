import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { LinearGradient, Rect, Stop } from 'react-native-svg'
import { useTranslation } from '../../i18n/useTranslation'
import { WrapperIcon } from '../icons/WrapperIcon'
import { Picture } from '../kit/Picture'
import { Touchable } from '../kit/Touchable'

const FADE = 'task-cover-fade'

/** The picture at the foot of a task's card. A press on it belongs to the card, but for its button. */
export function TaskCover({ url, taskName }: { url: string; taskName: string }) {
  const { t } = useTranslation()
  const [isCollapsed, setCollapsed] = useState(true)
  return (
    <View style={[styles.block, { height: isCollapsed ? 60 : 200 }]}>
      <View style={styles.picture}>
        <Picture uri={url} resizeMode="cover" style={styles.fill} />
        <View style={styles.fade}>
          <Svg width="100%" height="100%" aria-hidden>
            <LinearGradient id={FADE} x1="0" y1="0" x2="0" y2="1">
              <Stop offset="0" stopColor="#fff" stopOpacity="1" />
              <Stop offset="1" stopColor="#fff" stopOpacity="0" />
            </LinearGradient>
            <Rect width="100%" height="100%" fill={`url(#${FADE})`} />
          </Svg>
        </View>
      </View>
      <Touchable
        label={`${t('Larger cover image')}, ${taskName}`}
        isOn={!isCollapsed}
        hitSlop={6}
        onPress={() => setCollapsed(!isCollapsed)}
        style={styles.button}
      >
        <WrapperIcon name={isCollapsed ? 'arrow_down' : 'arrow_up'} size={30} color="#fff" />
      </Touchable>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { pointerEvents: 'box-none' },
  picture: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  fill: { width: '100%', height: '100%', borderRadius: 0 },
  fade: { position: 'absolute', top: 0, left: 0, right: 0, height: 30 },
  button: {
    position: 'absolute',
    top: 14,
    end: 8,
    borderRadius: 16,
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
})
