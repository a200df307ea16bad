/*
 * Shows two class-based modals, a form with validation and a full-screen one, built on the app's
 * base classes. The subclasses supply content, labels and rules, and ask to be closed through
 * `onCloseModal`. The function components at the end own the visibility and pass it down, so
 * closing is a round trip from the modal to its parent and back as a prop.
 */
import { useState } from 'react'
import { Text, TextInput, View } from 'react-native'
import { Button } from '../../../src/ui/kit/Button'
import {
  BaseModal,
  type BaseModalProps,
  type BaseModalState,
} from '../../../src/ui/modals/BaseModal'
import { FullScreenModal } from '../../../src/ui/modals/FullScreenModal'
import { ModalBox } from '../../../src/ui/modals/ModalBox'
import { Picker } from '../../../src/ui/pickers/Picker'

const CATEGORIES = ['Design', 'Research', 'Text'].map((name) => ({ value: name, label: name }))

class TaskForm extends BaseModal<BaseModalProps, BaseModalState & { name: string }> {
  /**
   * Replaces the initial state of the base class as a whole, so it has to include
   * `validationErrors`, which the content reads on its first render.
   */
  override state = { validationErrors: {} as Record<string, string>, name: '' }

  override validationRules = {
    // A rule gives true for a good value and the message otherwise: `Oak` gives true, an empty
    // string gives the text.
    name: (name: string) => name !== '' || 'Please enter a name',
  }

  protected override getLabel(): string {
    return 'Create a Task'
  }

  /**
   * An arrow function keeps `this` when it is passed on its own as `onPress`.
   */
  private readonly save = () => {
    // Each pair is a field and its value, and the field has to be a key of `validationRules`. If
    // the check fails, the form stays open and the message can appear under the input.
    if (this.validateFields([['name', this.state.name]])) this.onCloseModal()
  }

  override renderModalContent() {
    const { styles } = BaseModal
    return (
      <ModalBox title="Create a Task">
        <TextInput
          aria-label="Task name"
          placeholder="Task name"
          value={this.state.name}
          onChangeText={(name) => this.setState({ name })}
          style={styles.textInput}
        />
        <Text style={styles.errorMessage}>{this.state.validationErrors.name}</Text>
        <Picker
          label="Category"
          items={CATEGORIES}
          placeholder="Choose a category"
          hasParentModal
        />
        {BaseModal.renderActions([
          { id: 'cancel', label: 'CANCEL', onPress: () => this.onCloseModal() },
          { id: 'save', label: 'CREATE', onPress: this.save },
        ])}
      </ModalBox>
    )
  }
}

/**
 * Fills the content and footer of the full-screen base separately, so the button stands outside
 * the content.
 */
class Members extends FullScreenModal {
  override title = 'Add Members'

  override renderModalContent() {
    return (
      <View style={[FullScreenModal.styles.modalContent, { padding: 16 }]}>
        <Text>Select users to assign:</Text>
      </View>
    )
  }

  override renderModalFooter() {
    return (
      <View style={{ padding: 16 }}>
        {FullScreenModal.renderActions([
          { id: 'done', label: 'DONE', onPress: () => this.onCloseModal() },
        ])}
      </View>
    )
  }
}

export function FormModal() {
  // Starts as true, so the modal is open when the page loads; the button is for opening it again.
  const [isVisible, setIsVisible] = useState(true)
  return (
    <View style={{ padding: 16 }}>
      <Button label="Open" kind="outlined" onPress={() => setIsVisible(true)} />
      <TaskForm isVisible={isVisible} onCloseModal={() => setIsVisible(false)} />
    </View>
  )
}

export function MembersModal() {
  const [isVisible, setIsVisible] = useState(true)
  return (
    <View style={{ padding: 16 }}>
      <Button label="Open" kind="outlined" onPress={() => setIsVisible(true)} />
      <Members isVisible={isVisible} onCloseModal={() => setIsVisible(false)} />
    </View>
  )
}
