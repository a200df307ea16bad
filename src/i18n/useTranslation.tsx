import { type ComponentType, useSyncExternalStore } from 'react'
import { i18n } from './i18n'
import type { Translate } from './lookup'

export type Translation = { t: Translate; i18n: typeof i18n }

/** Long lists have thousands of texts that come and go, which a set makes cheap. */
const redraws = new Set<() => void>()
i18n.on('languageChanged', () => {
  for (const redraw of redraws) redraw()
})

function onLanguageChange(redraw: () => void): () => void {
  redraws.add(redraw)
  return () => redraws.delete(redraw)
}

/** The translate function, for a component that is drawn again when the language changes. */
export function useTranslation(): Translation {
  const t = useSyncExternalStore(onLanguageChange, () => i18n.t)
  return { t, i18n }
}

/** Gives a component, as a rule a class, `t` and `i18n` beside its other inputs. */
export function withTranslation<Props extends Translation>(Wrapped: ComponentType<Props>) {
  return function Translated(props: Omit<Props, keyof Translation>) {
    return <Wrapped {...({ ...props, ...useTranslation() } as Props)} />
  }
}
