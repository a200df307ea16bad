import { generateBoardDiscussionUuid, generateDiscussionUuid, isUuid } from './DiscussionUuid'

const ANN = '0a1b2c3d-0000-4000-8000-000000000001'
const BO = 'f0e1d2c3-0000-4000-8000-000000000002'

test('a chat has the same id for each of its members, whatever the order', () => {
  const id = generateDiscussionUuid([ANN, BO])
  expect(id).toBe('16e5be05-6ae8-5c6c-8706-c8e1578d956d')
  expect(generateDiscussionUuid([BO, ANN, BO])).toBe(id)
  expect(generateDiscussionUuid([ANN, ANN])).toBe(generateDiscussionUuid([ANN]))
  expect(generateDiscussionUuid([ANN])).not.toBe(id)
  expect(generateBoardDiscussionUuid('PAPER', ANN)).toBe('8016eda0-b538-5906-a11f-3a86f90da9e3')
})

test.each([
  [ANN, true],
  [ANN.toUpperCase(), false],
  [`{${ANN}}`, false],
  [`${ANN}\n`, false],
  [1, false],
])('%j: an id is written in lower case and stands alone', (value, isOne) => {
  expect(isUuid(value)).toBe(isOne)
})
