import { Events } from '../app/events'
import { warn } from '../app/log'
import { getDeviceLocale } from '../platform/locale'
import { setLanguage } from '../platform/util'
import { dayjs } from './dayjs'
import { fillPlaceholders, findText, type TextValues, type Translate } from './lookup'
import { fetchTable } from './textTables'

/** How long a start waits for the texts of its language. */
const PATIENCE = 5000

/** The app's language, and its texts in that language. Raises "languageChanged" with the code. */
export class I18n extends Events {
  constructor(private readonly fetchTexts = fetchTable) {
    super()
  }

  /** One of the language codes, or what the device reports until a user's language is applied. */
  language = ''
  /** Always speaks the current language. Each change puts a new function here, so views redraw. */
  t: Translate = this.createTranslate()

  /** Ends when the texts that are on their way have come, or have taken too long. */
  arrival: Promise<void> | null = null
  private wanted = ''

  private createTranslate(): Translate {
    return (key: string, values: TextValues = {}) =>
      fillPlaceholders(findText(this.language, key, values.count), values)
  }

  /** The old language stays until the new one's texts are there, and when they can't be had. */
  async changeLanguage(code: string): Promise<void> {
    if (code === this.language && code === this.wanted) return
    this.wanted = code
    const fetching = this.fetchTexts(code)
    if (!fetching) return this.speak(code)
    const spoken = fetching.then(
      () => this.wanted === code && this.speak(code),
      (error) => warn(`TEXTS: ${code} does not load`, error),
    )
    const tooLong = new Promise((resolve) => setTimeout(resolve, PATIENCE))
    this.arrival = Promise.race([spoken, tooLong]).then(() => {})
    await spoken
  }

  /** The texts of the wanted language may have been out of reach. */
  tryAgain(): void {
    void this.changeLanguage(this.wanted)
  }

  private speak(code: string): void {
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
