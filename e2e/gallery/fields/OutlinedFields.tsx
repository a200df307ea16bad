/*
 * Shows outlined text fields side by side in their different states: with icons, hidden text, an
 * error, a success message, a helper text and a label too long for its field. Only the email is
 * kept in state as it is typed; the password and the code have fixed values.
 */
import { useRef, useState } from 'react'
import type { TextInput } from 'react-native'
import { TextFieldOutlined } from '../../../src/ui/fields/TextFieldOutlined'
import { FontIcon } from '../../../src/ui/icons/FontIcon'
import { Button } from '../../../src/ui/kit/Button'
import { IconButton } from '../../../src/ui/kit/IconButton'

export function OutlinedFields() {
  const [email, setEmail] = useState('')
  // One flag drives the icon, its label and `secureTextEntry`, so the three cannot disagree.
  const [isShown, setIsShown] = useState(false)
  // Points at the "Full name" field, so that the button at the end can focus it from outside.
  const name = useRef<TextInput>(null)
  const toggle = (
    <IconButton
      icon={isShown ? 'eye-off' : 'eye'}
      label={isShown ? 'Hide' : 'Show'}
      size={24}
      color="#808080"
      onPress={() => setIsShown(!isShown)}
    />
  )
  return (
    <>
      <TextFieldOutlined
        label="Email"
        leadingIcon={<FontIcon name="email" />}
        value={email}
        onChangeText={setEmail}
      />
      <TextFieldOutlined
        label="Password"
        leadingIcon={<FontIcon name="password" />}
        trailingIcon={toggle}
        secureTextEntry={!isShown}
        value="secret"
        errorText="This password is too short. It needs at least 8 characters and one digit."
      />
      <TextFieldOutlined ref={name} label="Full name" required />
      <TextFieldOutlined label="Code" value="123456" successText="The code is right" />
      <TextFieldOutlined label="Phone" helperText="Optional" errorText="" />
      <TextFieldOutlined label="Ein sehr langer Name für ein einzelnes Feld, der nicht hineinpasst" />
      <Button label="Focus name" onPress={() => name.current?.focus()} />
    </>
  )
}
