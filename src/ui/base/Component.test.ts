import { Events } from '../../basics/events'
import { Component } from './Component'
import { PureComponent } from './PureComponent'

const collect = () => {
  const heard: unknown[] = []
  return { heard, hear: (value: unknown) => heard.push(value) }
}

test('a view hears of several events until it closes, then of none', () => {
  const [model, view] = [new Events(), new Component({})]
  const { heard, hear } = collect()
  view.listenToSafe(model, 'add change:name', hear)
  model.trigger('add', 1).trigger('remove', 2).trigger('change:name', 3)
  expect(heard).toEqual([1, 3])

  view.componentWillUnmount()
  model.trigger('add', 4)
  // What a slow request begins after the closing is never heard either.
  view.listenToSafe(model, 'add', hear)
  model.trigger('add', 5)
  expect(heard).toEqual([1, 3])
  expect(view.stopListeningCalled).toBe(true)
})

test.each(['listenTo', 'listenToSafe', 'listenToOnce'] as const)(
  '%s ends by its own callback, and leaves the subscriptions of others alone',
  (listen) => {
    const [model, view, other] = [new Events(), new Component({}), new Component({})]
    const { heard, hear } = collect()
    view[listen](model, 'change', hear)
    other.listenTo(model, 'change', hear)
    view.stopListening(model, 'change', hear)
    model.trigger('change', 'other')
    expect(heard).toEqual(['other'])
  },
)

test('a callback runs with the view as its receiver, and once if asked for', () => {
  const [model, view] = [new Events(), new Component({})]
  const receivers: boolean[] = []
  function hear(this: unknown) {
    receivers.push(this === view)
  }
  view.listenToSafe(model, 'a', hear).listenToOnce(model, 'a', hear)
  model.trigger('a').trigger('a')
  expect(receivers).toEqual([true, true, true])
})

test('a missing model is no fault', () => {
  expect(() => new PureComponent({}).listenToSafe(null, 'change', () => {})).not.toThrow()
})
