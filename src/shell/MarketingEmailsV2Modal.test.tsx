import { act, render } from '@testing-library/react-native'
import { createRef } from 'react'
import { OverlayContext } from '../ui/overlay/OverlayContext'
import { Overlay } from '../ui/overlayHost/Overlay'
import { MarketingEmailsV2Modal } from './MarketingEmailsV2Modal'

test('the question goes without taking the app along', () => {
  const overlay = createRef<Overlay>()
  const getRef = (callback: (host: Overlay) => void) => overlay.current && callback(overlay.current)
  const draw = (isShown: boolean) => (
    <>
      <Overlay ref={overlay} getNavigation={() => null} />
      <OverlayContext value={getRef as never}>
        {isShown && <MarketingEmailsV2Modal onClose={() => {}} />}
      </OverlayContext>
    </>
  )
  const screen = render(draw(true))
  expect(screen.queryByText('Yes!')).toBeTruthy()
  act(() => screen.rerender(draw(false)))
  expect(screen.queryByText('Yes!')).toBeNull()
})
