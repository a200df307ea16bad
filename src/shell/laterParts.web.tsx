import { type ComponentType, lazy, Suspense } from 'react'
import { fetchCode } from './navigation/lazyScreen'

/** In a browser its code comes after the home screen, which needs only two thirds as much without it. */
function later<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  const Part = lazy(() => fetchCode(load)) as unknown as ComponentType<Props>
  return (props: Props) => (
    <Suspense fallback={null}>
      <Part {...props} />
    </Suspense>
  )
}

export const HomeTaskForm = later(async () => (await import('./home/HomeTaskForm')).HomeTaskForm)

export const MarketingEmailsV2Modal = later(
  async () => (await import('./MarketingEmailsV2Modal')).MarketingEmailsV2Modal,
)
