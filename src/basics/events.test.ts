import { Events } from './events'

test('a listener that fails leaves those after it, and only one that isn’t a mere follower fails the event', () => {
  jest.spyOn(console, 'error').mockReturnValue()
  const [source, follower] = [new Events(), new Events()]
  const heard: string[] = []
  const fail = (name: string) => () => {
    heard.push(name)
    throw new Error(name)
  }
  follower.listenTo(source, 'change', fail('follower'))
  source.on('change', () => heard.push('last'))
  source.trigger('change')
  expect(heard.splice(0)).toEqual(['follower', 'last'])

  source.off('change').on('change', fail('rule'))
  source.on('change', () => heard.push('last')).on('all', (name) => heard.push(`all: ${name}`))
  expect(() => source.trigger('change')).toThrow('rule')
  expect(heard).toEqual(['rule', 'last', 'all: change'])
})
