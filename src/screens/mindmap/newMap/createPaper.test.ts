import { TaskClient } from '../../../models/testing/TaskClient'
import { registerToastShower } from '../../../platform/toasts'
import { addPeople, NOBODY, toInvites } from '../../../ui/documents/newDocument/newPeople'
import { createPaper, type NewPaper } from './createPaper'

const open = () => {
  const seenInfoMessages = ['ANDROID_ONBOARDING_CREATE_PAPER', 'GUIDE_STEP_CREATE_TASK_BOARD']
  const client = new TaskClient({
    USER: { me: { seenInfoMessages, fullname: 'Mia' }, ann: {} },
    PAPER: { story: { name: 'Story', themeId: 'organic_v2', layoutType: 'FULL' } },
  })
  const create = (given: Partial<NewPaper>) =>
    createPaper(
      {
        name: 'Mill',
        type: 'NORMAL',
        style: 'box',
        members: [],
        ...given,
      },
      client.entityManager,
    )
  return { client, create }
}

test('a blank map begins with its central idea, in the font of the map', () => {
  const { client, create } = open()
  const paper = create({ style: 'organic' })
  expect(paper.attributes).toMatchObject({ themeId: 'organic', layoutType: 'PARTIAL' })
  const richText = {
    blocks: [
      {
        text: 'Mill',
        inlineStyleRanges: [{ style: 'fontfamily-Open Sans' }, { style: 'fontsize-36' }],
      },
    ],
  }
  const idea = { type: 'mainidea', paperId: paper.id, text: 'Mill', relative: { x: 500, y: 500 } }
  expect(client.messages).toMatchObject([
    { type: 'CREATE_ENTITY', data: { type: 'PAPER', attributes: { _id: paper.id } } },
    {
      type: 'CREATE_ENTITY',
      data: { attributes: { ...idea, richText, createdByObject: { fullname: 'Mia' } } },
    },
  ])
})

test('a map from a template is like it, and waits for its members and its content', () => {
  const { client, create } = open()
  const members = toInvites(addPeople(NOBODY, ['ann'], []), client.entityManager)
  const paper = create({ members, source: { id: 'story', name: 'Story' } })
  expect(paper).toMatchObject({ loaded: true, membersLoading: true, importLoading: true })
  expect(paper.attributes).toMatchObject({ themeId: 'organic_v2', layoutType: 'PARTIAL' })
  expect(client.messages).toMatchObject([
    { type: 'CREATE_ENTITY' },
    { type: 'ADD_PAPER_MEMBERS', data: { paperId: paper.id, members } },
    { type: 'UPDATE_ENTITY' },
    {
      type: 'IMPORT_TEMPLATE_INTO_PAPER',
      data: { templatePaperId: 'story', destinationPaperId: paper.id },
    },
  ])
})

test.each([
  [200, ["Finished adding members to 'Mill'", 'Finished creating Mind Map from Gone']],
  [
    403,
    [
      'The members could not be added to Mill.',
      'The content of the template could not be added to Mill.',
    ],
  ],
  [undefined, []],
])('the service answers with %s', (status, toasts) => {
  const { client, create } = open()
  const members = toInvites(addPeople(NOBODY, [], ['eve@x.io']), client.entityManager)
  // Also a template that the device doesn't hold.
  const paper = create({ members, source: { id: 'gone', name: 'Gone' } })
  const shown: string[] = []
  registerToastShower((text) => shown.push(text))
  for (const answer of client.outbound.messageProcessedCallbacks.values()) answer?.(status)
  registerToastShower(null)
  expect(shown).toEqual(toasts)
  expect(paper).toMatchObject({ membersLoading: false, importLoading: false })
  // Without content of its own, a map can't be opened.
  const idea = client.entityManager.getCollection('PAPER_ITEM').getMainIdea(paper.id)
  expect(idea?.getText()).toBe(status === 403 ? 'Mill' : undefined)
})
