import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { Touchable } from '../kit/Touchable'
import { theme } from '../kit/theme'
import { Text } from '../widgets/Text'
import { SKIN_TONES, type SkinTone } from './emojiSet'
import { emojiStyle } from './emojiStyle'

/** In the order of `SKIN_TONES`. */
const LABELS = [
  'No skin tone',
  'Light skin tone',
  'Medium-light skin tone',
  'Medium skin tone',
  'Medium-dark skin tone',
  'Dark skin tone',
] as const

export const HAND = '✋'

interface SkinToneBarProps {
  tone: SkinTone
  size: number
  onSelect: (tone: SkinTone) => void
}

/** Offers the skin tones for all emoji that have them. */
export function SkinToneBar({ tone, size, onSelect }: SkinToneBarProps) {
  const { t } = useTranslation()
  return (
    <View role="radiogroup" aria-label={t('Skin tone')} style={[styles.bar, { height: size + 18 }]}>
      {LABELS.map((label, index) => {
        const offered = SKIN_TONES[index] ?? ''
        return (
          <Touchable
            key={label}
            role="radio"
            label={t(label)}
            aria-checked={offered === tone}
            onPress={() => onSelect(offered)}
            style={[styles.tone, offered === tone && styles.current]}
          >
            <Text allowFontScaling={false} selectable={false} style={emojiStyle(size)}>
              {HAND + offered}
            </Text>
          </Touchable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row' },
  tone: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  current: { backgroundColor: theme.colors.tint },
})
