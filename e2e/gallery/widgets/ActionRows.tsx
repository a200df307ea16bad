/*
 * Shows two rows of actions, a plain one and one with padding, a separator, longer labels and a
 * disabled action. Both report to the same state, so the text between them names the last action
 * pressed in either row.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { ModalActions } from '../../../src/ui/widgets/ModalActions'
import { Text } from '../../../src/ui/widgets/Text'

export function ActionRows() {
  const [pressed, setPressed] = useState('')
  // The label is the id too, so labels within a row have to differ.
  const action = (label: string) => ({ id: label, label, onPress: () => setPressed(label) })
  return (
    <View style={{ gap: 16 }}>
      <ModalActions
        actions={[
          { ...action('Delete'), styleName: 'danger', align: 'left' },
          action('Cancel'),
          action('OK'),
        ]}
      />
      <Text>Pressed: {pressed}</Text>
      <ModalActions
        fullPadding
        separator
        actions={[
          { ...action('Supprimer définitivement'), styleName: 'danger', align: 'left' },
          { ...action('Plus tard'), styleName: 'subtle' },
          { ...action('Enregistrer les modifications'), disabled: true },
        ]}
      />
    </View>
  )
}
