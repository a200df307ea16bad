import { act, render } from '@testing-library/react-native'
import { useEffect } from 'react'
import { Text } from 'react-native'
import type { HostProps } from './createScreenHost'
import { NavigatorContext } from './NavigatorContext'
import { RootNavigator } from './RootNavigator'
import * as phones from './ScreenStack'
import * as browsers from './ScreenStack.web'

function open(ScreenStack: typeof browsers.ScreenStack) {
  const events: string[] = []
  const createScreen = (name: string) =>
    function Screen({ navigation, route }: HostProps) {
      const { id = '' } = (route.params ?? {}) as { id?: string }
      useEffect(() => {
        const tell = (event: string) => () => {
          events.push(`${name} ${event}, ${navigation.isFocused() ? 'on top' : 'covered'}`)
        }
        const ends = [
          navigation.addListener('focus', tell('focus')),
          navigation.addListener('blur', tell('blur')),
        ]
        return () => {
          for (const end of ends) end()
          events.push(`${name} closed`)
        }
      }, [navigation])
      return <Text>{`${name} ${id}`}</Text>
    }
  const navigator = new RootNavigator()
  navigator.navigate({ routeName: 'App' })
  const screens = { Home: createScreen('Home'), Project: createScreen('Project') }
  const { queryByText } = render(
    <NavigatorContext value={navigator}>
      <ScreenStack screens={screens} />
    </NavigatorContext>,
  )
  const isDrawn = (text: string) => queryByText(text, { includeHiddenElements: true }) !== null
  return { navigator, events, isDrawn }
}

test.each([
  ['phones', phones.ScreenStack],
  ['browsers', browsers.ScreenStack],
])('on %s, screens are drawn as the navigator says, and hear when they are covered', (_, Stack) => {
  const { navigator, events, isDrawn } = open(Stack as typeof browsers.ScreenStack)
  expect(events.splice(0)).toEqual(['Home focus, on top'])

  act(() => navigator.navigate({ routeName: 'Project', params: { id: 'one' } }))
  expect([isDrawn('Home '), isDrawn('Project one')]).toEqual([true, true])
  expect(events.splice(0)).toEqual(['Home blur, covered', 'Project focus, on top'])

  const [, project] = navigator.routes
  act(() => navigator.setParams(project?.key ?? '', { id: 'two' }))
  expect([isDrawn('Project one'), isDrawn('Project two')]).toEqual([false, true])
  expect(events.splice(0)).toEqual([])

  act(() => navigator.goBack())
  expect([isDrawn('Home '), isDrawn('Project two')]).toEqual([true, false])
  expect(events).toEqual(['Project closed', 'Home focus, on top'])
})
