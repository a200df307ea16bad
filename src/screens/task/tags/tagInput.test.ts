import { splitTyped, suggestTags } from './tagInput'

test('a comma ends a tag, and blanks are none', () => {
  expect(splitTyped('a,b,')).toEqual({ tags: ['a', 'b'], rest: '' })
  expect(splitTyped(' a , ,b c')).toEqual({ tags: ['a'], rest: 'b c' })
})

test('the user’s own tags are offered in their order, but for those that the task has', () => {
  const own = ['home', 'Hobby', 'shopping', 'phone']
  const suggest = (text: string, isContained = true) =>
    suggestTags(own, ['phone'], { text, isContained })
  expect(suggest('ho')).toEqual(['home', 'shopping'])
  expect(suggest('home', false)).toEqual(['Hobby', 'shopping'])
  expect(suggest('')).toEqual(['home', 'Hobby', 'shopping'])
  const many = Array.from({ length: 12 }, (_, at) => `tag ${at}`)
  expect(suggestTags(many, [], { text: 'tag', isContained: true })).toHaveLength(10)
})
