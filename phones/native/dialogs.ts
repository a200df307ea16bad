import { enterApp, type Members } from './engine'
import { quietModule } from './quietModule'

export interface DialogButton {
  text: string
  press: () => void
}

let buttons: DialogButton[] = []

/** The buttons of the dialog that the system shows for the app; none while there is no dialog. */
export const getDialogButtons = (): DialogButton[] => buttons

const createButton = (text: string, answer: () => void): DialogButton => ({
  text,
  press() {
    buttons = []
    enterApp(answer)
  },
})

const ANDROID = {
  buttonClicked: 'buttonClicked',
  dismissed: 'dismissed',
  buttonPositive: -1,
  buttonNegative: -2,
  buttonNeutral: -3,
}

const ANDROID_BUTTONS = ['buttonNeutral', 'buttonNegative', 'buttonPositive'] as const

type AndroidDialog = Partial<Record<(typeof ANDROID_BUTTONS)[number], string>>

export const androidDialogs: Members = quietModule({
  getConstants: () => ANDROID,
  showAlert(
    dialog: AndroidDialog,
    _onError: () => void,
    onAnswer: (action: string, button: number) => void,
  ) {
    buttons = ANDROID_BUTTONS.flatMap((name) => {
      const text = dialog[name]
      const answer = () => onAnswer(ANDROID.buttonClicked, ANDROID[name])
      return text ? [createButton(text, answer)] : []
    })
  },
})

interface AppleDialog {
  /** Each has one member: its text by its number. */
  buttons?: Record<string, string>[]
}

export const appleDialogs: Members = quietModule({
  alertWithArgs(dialog: AppleDialog, onAnswer: (button: number, text: string) => void) {
    const named = (dialog.buttons ?? []).flatMap((button) => Object.entries(button))
    buttons = named.map(([number, text]) => createButton(text, () => onAnswer(Number(number), '')))
  },
})
