import { Image, type ImageSourcePropType, StyleSheet, Text } from 'react-native'
import { warn } from '../../../log'
import { useSinglePress } from '../../../ui/kit/press/useSinglePress'
import { Touchable, type TouchableProps } from '../../../ui/kit/Touchable'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'

const types = { GOOGLE: 'GOOGLE', FACEBOOK: 'FACEBOOK', MICROSOFT: 'MICROSOFT' } as const

type SocialButtonType = keyof typeof types

/** Names of services are the same in every language. */
const LOOKS: Record<SocialButtonType, { image: ImageSourcePropType; label: string }> = {
  GOOGLE: { image: require('../../../../assets/google-icon.png'), label: 'Google' },
  FACEBOOK: { image: require('../../../../assets/fb-icon.png'), label: 'Facebook' },
  MICROSOFT: { image: require('../../../../assets/microsoft-icon.png'), label: 'Microsoft' },
}

function getLook(type: string) {
  if (Object.hasOwn(LOOKS, type)) return LOOKS[type as SocialButtonType]
  warn(`SocialButton: unknown type "${type}"`)
  return undefined
}

const getDefaultImageForType = (type: string) => getLook(type)?.image
const getDefaultLabelForType = (type: string) => getLook(type)?.label ?? ''

interface SocialButtonProps extends Omit<TouchableProps, 'label' | 'children' | 'style'> {
  type: SocialButtonType
  image?: ImageSourcePropType
  label?: string | null
}

/** Signs in or up with an account of another service. */
export function SocialButton({ type, image, label, onPress, ...rest }: SocialButtonProps) {
  const { colors, components } = useTheme()
  const text = label ?? getDefaultLabelForType(type)
  return (
    <Touchable
      {...rest}
      label={text}
      onPress={useSinglePress(onPress ?? undefined)}
      style={[
        styles.button,
        { borderColor: colors.edge, borderRadius: components.field.radius },
        rest.disabled && styles.disabled,
      ]}
    >
      <Image source={image ?? getDefaultImageForType(type)} style={styles.image} aria-hidden />
      <Text style={[typography.body1, { color: colors.onSurface }]}>{text}</Text>
    </Touchable>
  )
}

SocialButton.types = types
SocialButton.getDefaultImageForType = getDefaultImageForType
SocialButton.getDefaultLabelForType = getDefaultLabelForType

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
