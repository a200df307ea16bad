import { useEffect, useState } from 'react'
import type { LanguageCode } from '../../i18n/languages'
import { useTranslation } from '../../i18n/useTranslation'
import { warn } from '../../log'

type Loader = () => Promise<{ emojiWords: string }>

const loaders: Readonly<Record<Exclude<LanguageCode, 'en'>, Loader>> = {
  fr: () => import('./words/fr'),
  ja: () => import('./words/ja'),
  ko: () => import('./words/ko'),
  zh_CN: () => import('./words/zh_CN'),
  pt_BR: () => import('./words/pt_BR'),
  it: () => import('./words/it'),
  cy: () => import('./words/cy'),
}

const hasWords = (language: string): language is keyof typeof loaders =>
  Object.hasOwn(loaders, language)

/** What emoji are called in the app's language: nothing in English, and until the words have come. */
export function useEmojiWords(): string {
  const { language } = useTranslation().i18n
  const [words, setWords] = useState('')
  useEffect(() => {
    let isAwaited = true
    const take = (text: string) => isAwaited && setWords(text)
    if (hasWords(language)) {
      loaders[language]().then(
        ({ emojiWords }) => take(emojiWords),
        (error) => warn('EMOJI: The words do not load', error),
      )
    } else take('')
    return () => {
      isAwaited = false
    }
  }, [language])
  return words
}
