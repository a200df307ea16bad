import { useTranslation } from '../../i18n/useTranslation'
import { brokenPart } from '../../ui/page/brokenPart'
import { ScreenPage } from '../../ui/page/ScreenPage'
import { useRootNavigator } from './NavigatorContext'

/** Stands for a screen that can't be drawn. It leads back, or to the menu where nothing lies below it. */
export function BrokenScreen({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation()
  const navigator = useRootNavigator()
  const { root, routes } = navigator
  const menu = { leftIcon: 'menu', onPressLeftIcon: () => navigator.openDrawer() } as const
  const isFirst = routes.length === 1
  return (
    <ScreenPage
      title={t('Error')}
      bar={isFirst ? (root === 'App' ? menu : {}) : { leftAction: 'BACK' }}
    >
      {brokenPart(onRetry)}
    </ScreenPage>
  )
}
