import type { ScreenNavigation } from '../../ui/kit/screen/navigation'
import type { RootNavigator } from './RootNavigator'

/** What the stack tells a screen. */
export interface ScreenFocus {
  isFocused(): boolean
  addListener(event: 'focus' | 'blur', handler: () => void): () => void
}

/** The navigator as the screen with this key sees it. */
export function createScreenNavigation(
  navigator: RootNavigator,
  key: string,
  focus: ScreenFocus,
): ScreenNavigation {
  const { root } = navigator
  return {
    navigate: (to) => navigator.navigate(to),
    reset: (routes) => navigator.reset(routes),
    goBack: () => navigator.goBack(),
    leave: () => navigator.leave(key),
    replace: (to) => navigator.replace(key, to),
    setParams: (params) => navigator.setParams(key, params),
    openDrawer: () => navigator.openDrawer(),
    isFocused: () => focus.isFocused(),
    isClosed: () => navigator.root === root && !navigator.routes.some((each) => each.key === key),
    onFocus: (handler) => focus.addListener('focus', handler),
    onBlur: (handler) => focus.addListener('blur', handler),
  }
}
