import {
  AppleAuthenticationButton,
  AppleAuthenticationButtonStyle as Style,
  AppleAuthenticationButtonType as Type,
} from 'expo-apple-authentication'
import type { AppleButtonProps } from '../types'

export function SystemAppleButton({ type, onPress }: AppleButtonProps) {
  return (
    <AppleAuthenticationButton
      buttonType={type === 'login' ? Type.CONTINUE : Type.SIGN_IN}
      buttonStyle={Style.BLACK}
      cornerRadius={8}
      style={{ width: '100%', height: 48 }}
      onPress={onPress}
    />
  )
}
