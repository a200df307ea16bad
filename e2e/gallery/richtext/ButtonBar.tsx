/*
 * Draws the accessory bar with three buttons of different label lengths and capitals; pressing
 * them does nothing.
 */
import { Button } from '../../../src/ui/kit/Button'
import { CustomInputAccessory } from '../../../src/ui/richtext/CustomInputAccessory'

export const ButtonBar = () => (
  <CustomInputAccessory>
    <Button label="Cancel" onPress={() => {}} />
    <Button label="Save & Close" onPress={() => {}} />
    <Button label="SAVE" onPress={() => {}} />
  </CustomInputAccessory>
)
