import { useEffect, useState } from 'react'
import { appleSignIn } from '../../../platform/appleSignIn'
import { type AppleFlowOptions, continueWithApple } from './appleFlow'

interface AppleAuthButtonProps extends AppleFlowOptions {
  /** Called first at every press. */
  onPress: () => void
}

/** Runs the whole sign-in by itself. Draws nothing where the device has no Sign in with Apple. */
export function AppleAuthButton({ onPress, ...options }: AppleAuthButtonProps) {
  const [isSupported, setIsSupported] = useState(false)
  useEffect(() => {
    appleSignIn?.isSupported().then(setIsSupported, () => {})
  }, [])
  if (!appleSignIn || !isSupported) return null
  const apple = appleSignIn
  const press = () => {
    onPress()
    void continueWithApple(apple, options)
  }
  return <apple.Button type={options.type} onPress={press} />
}
