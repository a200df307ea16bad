/** @jest-environment jsdom */
import { backButton } from '../backButton/index.node'
import { closeAlerts, isWriting, showAlert } from './index.web'

// The page model of these tests knows dialogs, but not how they open and close.
beforeAll(() => {
  Object.assign(HTMLDialogElement.prototype, {
    showModal(this: HTMLDialogElement) {
      this.open = true
    },
    close(this: HTMLDialogElement) {
      this.open = false
      this.dispatchEvent(new Event('close'))
    },
  })
})

const shown = () => [...document.querySelectorAll<HTMLDialogElement>('dialog[open]')]
const press = (text: string) =>
  [...document.querySelectorAll('button')].find((each) => each.textContent === text)?.click()

test('an alert stays until one of its buttons is pressed', () => {
  const pressed: string[] = []
  const buttons = ['Cancel', 'Discard'].map((text) => ({ text, onPress: () => pressed.push(text) }))
  showAlert({ title: 'Unsynced <b>', message: 'Lost?', buttons })
  const [alert] = shown()
  expect(alert?.querySelector('h2')?.textContent).toBe('Unsynced <b>')
  alert?.click()
  alert?.close()
  expect(backButton.press()).toBe(true)
  expect(shown()).toEqual([alert])
  press('Discard')
  expect(shown()).toEqual([])
  expect(pressed).toEqual(['Discard'])
})

test('an alert without a title has its text for a name, and no heading', () => {
  showAlert({ title: '', message: 'Your account has been deleted.' })
  const [alert] = shown()
  const name = document.getElementById(alert?.getAttribute('aria-labelledby') ?? '')
  expect(name?.textContent).toBe('Your account has been deleted.')
  expect(alert?.querySelector('h2')).toBeNull()
  press('OK')
})

test('the next key of whoever goes on typing throws nothing away', () => {
  showAlert({ title: 'Unsent', buttons: [{ text: 'Discard', style: 'destructive' }] })
  expect(document.activeElement).toBe(shown()[0])
  press('Discard')
})

test('somebody is writing until they pause or leave the field', () => {
  const now = jest.spyOn(performance, 'now').mockReturnValue(5000)
  const field = document.createElement('textarea')
  document.body.append(field)
  field.focus()
  expect(isWriting()).toBe(false)
  field.dispatchEvent(new Event('input', { bubbles: true }))
  expect(isWriting()).toBe(true)
  field.blur()
  expect(isWriting()).toBe(false)
  field.focus()
  now.mockReturnValue(6000)
  expect(isWriting()).toBe(false)
  field.remove()
  now.mockRestore()
})

test('a dismissable alert also goes without an answer, the newest first', () => {
  showAlert({ title: 'One', dismissable: true })
  showAlert({ title: 'Two', dismissable: true })
  shown()[1]?.click()
  expect(shown().map((alert) => alert.querySelector('h2')?.textContent)).toEqual(['One'])
  press('OK')
  expect(shown()).toEqual([])
  showAlert({ title: 'Three', dismissable: true })
  expect([backButton.press(), shown().length, backButton.press()]).toEqual([true, 0, false])

  const onDismiss = jest.fn()
  for (const leave of [() => press('OK'), () => backButton.press()]) {
    showAlert({ title: 'Four', dismissable: true, onDismiss })
    leave()
  }
  expect(onDismiss).toHaveBeenCalledTimes(1)
})

test('alerts that have lost their user go without an answer', () => {
  const onDismiss = jest.fn()
  showAlert({ title: 'One' })
  showAlert({ title: 'Two', dismissable: true, onDismiss })
  closeAlerts()
  expect([shown(), backButton.press(), onDismiss.mock.calls]).toEqual([[], false, []])
})
