import type { ReactNode } from 'react'
import { log } from '../../log'
import { Component } from '../base/Component'
import { ModalLayer, type ModalPlace, type ModalSettings } from './ModalLayer'
import { modalStyles } from './modalStyles'
import { renderActions } from './renderActions'

export interface BaseModalProps {
  isVisible?: boolean
  /** The user wants to leave: the owner then hides the dialog. */
  onCloseModal: () => void
  modalProps?: ModalSettings | null
  /** The dialog stands at the top of the screen and doesn't scroll. */
  noScrollView?: boolean
  /** Moves the dialog out of the keyboard's way, where the system doesn't. */
  withKeyboardShift?: boolean
}

export interface BaseModalState {
  /** The message of each field that was refused. */
  validationErrors: ValidationErrors
}

/** The base of small dialogs. Its owner keeps it mounted and switches `isVisible`. */
export class BaseModal<
  Props extends BaseModalProps = BaseModalProps,
  State extends BaseModalState = BaseModalState,
> extends Component<Props, State> {
  static readonly defaultProps = {
    modalProps: null,
    noScrollView: false,
    withKeyboardShift: false,
  } satisfies Partial<BaseModalProps>
  static readonly styles = modalStyles
  static readonly renderActions = renderActions

  override state = { validationErrors: {} } as State

  validationRules?: ValidationRules

  /** Checks what is about to be handed over, and keeps the messages of what isn't valid. */
  validateFields(fields: readonly FieldValue[]): boolean {
    if (!this.validationRules) {
      log('BaseModal: validateField was called, but the validation rules are not an object')
      return true
    }
    const validationErrors = findInvalid(this.validationRules, fields)
    this.setState({ validationErrors } as Pick<State, 'validationErrors'>)
    return Object.keys(validationErrors).length === 0
  }

  onCloseModal(): void {
    this.props.onCloseModal()
  }

  renderModalContent(): ReactNode {
    return null
  }

  /** What the dialog is about, for screen readers. */
  protected getLabel(): string | undefined {
    return undefined
  }

  protected getPlace(): ModalPlace {
    return this.props.noScrollView ? 'top' : 'scrolling'
  }

  override render() {
    const { isVisible = false, modalProps, withKeyboardShift } = this.props
    return (
      <ModalLayer
        isVisible={isVisible}
        onClose={() => this.onCloseModal()}
        settings={modalProps}
        place={this.getPlace()}
        withKeyboardShift={withKeyboardShift}
        label={this.getLabel()}
      >
        {isVisible && this.renderModalContent()}
      </ModalLayer>
    )
  }
}

/** Gives true for a valid value, or the message that stands under the field. */
type ValidationRule = (value: never) => true | string

/** By field name. */
type ValidationRules = Readonly<Record<string, ValidationRule>>

type ValidationErrors = Readonly<Record<string, string>>

type FieldValue = readonly [field: string, value: unknown]

/** The messages of the fields that their rules refuse. A field without a rule is valid. */
function findInvalid(rules: ValidationRules, fields: readonly FieldValue[]): ValidationErrors {
  const errors: Record<string, string> = {}
  for (const [field, value] of fields) {
    const rule = rules[field]
    if (!rule) {
      log(`BaseModal: no validation rule present for field '${field}'`)
      continue
    }
    const result = rule(value as never)
    if (result !== true) errors[field] = result
  }
  return errors
}
