import { act, render } from '@testing-library/react-native'
import { useEffect } from 'react'
import { Text } from 'react-native'
import type { HostProps } from './createScreenHost'
import { NavigatorContext } from './NavigatorContext'
import { RootNavigator } from './RootNavigator'
import * as phones from './ScreenStack'
import * as browsers from './ScreenStack.web'

const events: string[] = []
beforeEach(() => events.splice(0))

function Screen({ navigation, route: { key, params } }: HostProps) {
  useEffect(() => {
    const tell = (event: string) => () => {
      events.push(`${key} ${event}, ${navigation.isFocused() ? 'on top' : 'covered'}`)
    }
    const ends = [
      navigation.addListener('focus', tell('focus')),
      navigation.addListener('blur', tell('blur')),
    ]
    return () => {
      for (const end of ends) end()
      events.push(`${key} closed`)
    }
  }, [navigation, key])
  return <Text>{`${key} ${Object.values(params ?? {})}`}</Text>
}

const SCREENS = { Home: Screen, Project: Screen, Task: Screen }

function open(ScreenStack: typeof browsers.ScreenStack) {
  const navigator = new RootNavigator()
  navigator.navigate({ routeName: 'App' })
  const { queryByText } = render(
    <NavigatorContext value={navigator}>
      <ScreenStack screens={SCREENS} />
    </NavigatorContext>,
  )
  const isDrawn = (text: string) => queryByText(text, { includeHiddenElements: true }) !== null
  return { navigator, isDrawn }
}

test.each([
  ['phones', phones.ScreenStack],
  ['browsers', browsers.ScreenStack],
])('on %s, screens are drawn as the navigator says, and hear when they are covered', (_, Stack) => {
  const { navigator, isDrawn } = open(Stack as typeof browsers.ScreenStack)
  expect(events.splice(0)).toEqual(['Home focus, on top'])

  act(() => navigator.navigate({ routeName: 'Project', key: 'Board', params: { id: 'one' } }))
  expect([isDrawn('Home '), isDrawn('Board one')]).toEqual([true, true])
  expect(events.splice(0)).toEqual(['Home blur, covered', 'Board focus, on top'])

  act(() => navigator.setParams('Board', { id: 'two' }))
  expect([isDrawn('Board one'), isDrawn('Board two')]).toEqual([false, true])
  expect(events.splice(0)).toEqual([])

  act(() => navigator.goBack())
  expect([isDrawn('Home '), isDrawn('Board two')]).toEqual([true, false])
  expect(events.splice(0)).toEqual(['Board closed', 'Home focus, on top'])
})

test('in browsers, a screen that a reload has put below the first one is drawn when it is seen', () => {
  const { navigator, isDrawn } = open(browsers.ScreenStack)
  act(() =>
    navigator.reset([{ routeName: 'Home' }, { routeName: 'Project' }, { routeName: 'Task' }]),
  )
  expect([isDrawn('Home '), isDrawn('Project '), isDrawn('Task ')]).toEqual([true, false, true])
  act(() => navigator.goBack())
  expect([isDrawn('Project '), isDrawn('Task ')]).toEqual([true, false])
})
