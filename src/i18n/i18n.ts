import { Events } from '../app/events'
import { getDeviceLocale } from '../platform/locale'
import { setLanguage } from '../platform/util'
import { dayjs } from './dayjs'
import { fillPlaceholders, findText, type TextValues, type Translate } from './lookup'

/** The app's language, and its texts in that language. Raises "languageChanged" with the code. */
class I18n extends Events {
  /** One of the language codes, or what the device reports until a user's language is applied. */
  language = ''
  /** Always speaks the current language. Each change puts a new function here, so views redraw. */
  t: Translate = this.createTranslate()

  private createTranslate(): Translate {
    return (key: string, values: TextValues = {}) =>
      fillPlaceholders(findText(this.language, key, values.count), values)
  }

  async changeLanguage(code: string): Promise<void> {
    this.language = code
    this.t = this.createTranslate()
    this.trigger('languageChanged', code)
  }
}

export const i18n = new I18n()

i18n.on('languageChanged', (code: string) => {
  dayjs.locale(code.replace('_', '-').toLowerCase())
  setLanguage(code)
})
void i18n.changeLanguage(getDeviceLocale())
