import { Image, type ImageSourcePropType, StyleSheet, Text } from 'react-native'
import { useSinglePress } from '../../ui/buttons/useSinglePress'
import { Touchable } from '../../ui/kit/Touchable'
import { typography } from '../../ui/kit/typography'
import { useTheme } from '../../ui/kit/useTheme'
import type { Provider } from './providerFlows'

/** Names of services are the same in every language. */
const LOOKS: Record<Provider, { image: ImageSourcePropType; label: string }> = {
  google: { image: require('../../../assets/google-icon.png'), label: 'Google' },
  facebook: { image: require('../../../assets/fb-icon.png'), label: 'Facebook' },
  microsoft: { image: require('../../../assets/microsoft-icon.png'), label: 'Microsoft' },
}

interface SocialButtonProps {
  provider: Provider
  disabled: boolean
  onPress: () => void
}

/** Signs in or up with an account of another service. */
export function SocialButton({ provider, disabled, onPress }: SocialButtonProps) {
  const { colors, components } = useTheme()
  const { image, label } = LOOKS[provider]
  return (
    <Touchable
      label={label}
      disabled={disabled}
      onPress={useSinglePress(onPress)}
      style={[
        styles.button,
        { borderColor: colors.edge, borderRadius: components.field.radius },
        disabled && styles.disabled,
      ]}
    >
      <Image source={image} style={styles.image} aria-hidden />
      <Text style={[typography.body1, { color: colors.onSurface }]}>{label}</Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderWidth: 1,
  },
  disabled: { opacity: 0.4 },
  image: { width: 28, height: 28 },
})
