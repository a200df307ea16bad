import {
  getEntityFromBriskoXML,
  getEntityNameFromBriskoXML,
  getTextFromBriskoXML,
} from './briskoXML'

const long = 'x'.repeat(62)

const task = (name: string, id = 'T1') => `<entity type="TASK" id="${id}">${name}</entity>`

test.each([
  [`Ann&#39;s ${task('A &amp; B')} is <value>&lt;b&gt;</value>`, "Ann's A & B is <b>"],
  [`to ${task(`${long}&amp;yz`)}, done`, `to ${long}…, done`],
  [`to ${task(`${long} yz`)}, done`, `to ${long} yz, done`],
  [`<remindernotes>${long}abcde</remindernotes>!`, `${long}ab…!`],
  [`<entity type="USER" id="U1">${long}abcde</entity>`, `${long}abcde`],
  [`<ENTITY TYPE="TASK">${long}abcde</ENTITY> <entity type="TASK" id=""/>`, `${long}ab… `],
])('%j reads as %j', (markup, text) => {
  expect(getTextFromBriskoXML(markup)).toBe(text)
})

test('the entity name is that of the last board or task, else the whole text', () => {
  const user = '<entity type="USER" id="U1">Ann</entity>'
  expect(getEntityNameFromBriskoXML(`${task('One')} and ${task('Two')} by ${user}`)).toBe('Two')
  expect(getEntityNameFromBriskoXML(`Hello ${user}`)).toBe('Hello Ann')
})

test('an entity is picked out as it is written, the last one of its id', () => {
  const picked: string[] = []
  const pick = (markup: string, id: string) =>
    getEntityFromBriskoXML(markup, id, null, (fragment) => picked.push(fragment))
  const wanted = '<entity type="TASK" id="T1" dynamicContent="x">B &#39;</entity>'
  pick(`${task('A')} ${wanted} ${task('C', 'T2')}`, 'T1')
  pick(task('A'), 'T3')
  pick(task('A', ''), '')
  expect(picked).toEqual([wanted, ''])
})
