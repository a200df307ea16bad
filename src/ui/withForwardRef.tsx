import type { ComponentType, Ref } from 'react'

export interface WithForwardedRef<Instance = unknown> {
  forwardedRef?: Ref<Instance>
}

/** Hands a reference given to a component on to it as `forwardedRef`, for a view inside of it. */
export function withForwardRef<Props extends { forwardedRef?: unknown }>(
  Wrapped: ComponentType<Props>,
) {
  type Own = Omit<Props, 'forwardedRef'> & { ref?: Props['forwardedRef'] }

  return function ComponentWithForwardedRef({ ref, ...rest }: Own) {
    return <Wrapped {...({ ...rest, forwardedRef: ref } as unknown as Props)} />
  }
}
