import type { Translate } from '../i18n/lookup'
import { log } from '../log'

/** Puts what the server tells of an event into words, as entity markup; false where it has none. */
export type Sentence<Data> = (data: Data, t: Translate) => string | false

/** By the type of event. */
export type Sentences<Data> = Readonly<Record<string, Sentence<Data>>>

export type TextOptions<Data> = { data: Data | null | undefined; t: Translate }

/**
 * The sentence for a type, or false. Data that this version doesn't know, such as a new status, must
 * not break the list that shows the sentence: it counts as having none.
 */
export function buildSentence<Data>(
  sentences: Sentences<Data>,
  type: string | null | undefined,
  { data, t }: TextOptions<Data>,
): string | false {
  if (!type || !data || !Object.hasOwn(sentences, type)) return false
  try {
    return (sentences[type] as Sentence<Data>)(data, t)
  } catch (error) {
    log('MODELS: no text can be made for', type, error)
    return false
  }
}

/** The sentence for a type that tells of several events: the `type` in the data says which it is. */
export const byEvent =
  <Data extends { type?: string }>(sentences: Sentences<Data>): Sentence<Data> =>
  (data, t) =>
    buildSentence(sentences, data.type, { data, t })
