import { type ComponentType, useSyncExternalStore } from 'react'
import { i18n } from './i18n'
import type { Translate } from './lookup'

export type Translation = { t: Translate; i18n: typeof i18n }

function onLanguageChange(redraw: () => void): () => void {
  i18n.on('languageChanged', redraw)
  return () => i18n.off('languageChanged', redraw)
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
