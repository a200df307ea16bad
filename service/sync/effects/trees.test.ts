import { documentId } from '../../demo/documents'
import { secondLogin } from '../../demoLogin'
import type { EntityRecord } from '../../entities/records'
import { create, TestClient, update } from '../../testing/TestClient'
import { testService } from '../../testing/testService'

const service = testService()

test.each([
  ['GROUP', 'PROJECT', 'next-year', 'projectId', 'projects', 'groups', null],
  // Only categories are archived.
  ['PAPER_ITEM', 'PAPER', 'year', 'paperId', 'papers', 'paperItems', 'old'],
] as const)(
  'a %s goes back from where nobody would see it any more',
  async (type, documentType, key, attribute, segment, list, around) => {
    const ellen = await TestClient.signIn(service.running)
    const priya = await TestClient.signIn(service.running, secondLogin.email)
    const id = documentId(key)
    const add = (_id: string, parentId: string | null, place = id) =>
      create(type, { _id, name: _id, [attribute]: place, parentId })
    const hang = (_id: string, parentId: string) =>
      update(type, _id, (patches) => patches.update('parentId', parentId))
    await ellen.send(add('around', null), add('top', null), add('inside', 'around'))
    await ellen.send(
      add('old', null),
      update(type, 'old', (patches) => patches.update('archived', true)),
    )
    await ellen.send(
      ...[add('first', null), add('second', 'first'), add('third', 'second')],
      ...[hang('first', 'third'), hang('second', 'second')],
    )
    await priya.send(
      create(documentType, { _id: 'own', ownerUserId: priya.userId }),
      add('far', null, 'own'),
      hang('top', 'far'),
      hang('inside', 'far'),
      add('new', 'far'),
      hang('around', 'old'),
    )
    const { body } = await ellen.call('GET', `/api/v2/${segment}/${id}`)
    const parents = (body[list] as EntityRecord[]).map(({ _id, parentId }) => [_id, parentId])
    expect(Object.fromEntries(parents)).toMatchObject({
      ...{ around, top: null, inside: 'around', new: null },
      ...{ first: null, second: 'first', third: 'second' },
    })
  },
)
