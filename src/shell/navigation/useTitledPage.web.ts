import { useEffect, useMemo } from 'react'
import { announce } from '../../ui/kit/screen/announce'
import type { ScreenFocus } from './createScreenNavigation'

const APP = document.title

/** Names the browser's page after the screen on top, and says so when another one comes. */
export function useTitledPage(screen: ScreenFocus): (title: string) => void {
  const page = useMemo(() => createPage(screen), [screen])
  useEffect(() => {
    const stopListening = screen.addListener('focus', page.show)
    return () => {
      stopListening()
      page.leave()
    }
  }, [screen, page])
  return page.setTitle
}

function createPage(screen: ScreenFocus) {
  let title = ''
  const getName = () => `${title} - ${APP}`
  const show = () => {
    if (!title || !screen.isFocused() || document.title === getName()) return
    document.title = getName()
    announce(title)
  }
  return {
    show,
    setTitle(next: string) {
      title = next
      show()
    },
    leave() {
      if (document.title === getName()) document.title = APP
    },
  }
}
