import type { EntityAttributes } from '../src/entities/BaseModel'
import { compareRecord } from './compare'
import type { SimulatedClient } from './SimulatedClient'
import type { World } from './World'

/** Scrolls up in a chat until its start, and gives the ids of its messages as the thread shows them. */
async function readToStart(
  { time }: World,
  client: SimulatedClient,
  chatId: string,
): Promise<string[]> {
  const pages = client.getMessagePages(chatId)
  while (pages?.more) {
    pages.fetchOlder()
    await time.runUntil(() => !pages.loading)
    if (pages.hasFailed) throw new Error(`${client.name} gets no messages of ${chatId}`)
  }
  const messages = client.entityManager?.getCollection('DISCUSSION_MESSAGE')
  const shown = messages?.filterByDiscussion(chatId).orderByCreatedAt().models ?? []
  return shown.map(({ id }) => id)
}

/** The same from the service, page by page. */
async function getHistory(client: SimulatedClient, chatId: string): Promise<EntityAttributes[]> {
  const messages: EntityAttributes[] = []
  for (let more = true; more; ) {
    const page = await client.getMessagePage(chatId, messages[0]?.createdAt)
    messages.unshift(...page.discussionMessages.toReversed())
    more = page.more
  }
  return messages
}

/** How the chats of a client, read to their start, differ from those of the service. */
export async function compareChats(world: World, client: SimulatedClient): Promise<string[]> {
  const faults: string[] = []
  for (const { id } of client.entityManager?.getCollection('DISCUSSION').models ?? []) {
    const shown = await readToStart(world, client, id)
    const history = await getHistory(client, id)
    faults.push(
      ...history.flatMap((message) => compareRecord(client, 'DISCUSSION_MESSAGE', message)),
    )
    if (shown.join() !== history.map(({ _id }) => _id).join()) {
      faults.push(`${client.name} shows ${shown.length} of ${history.length} messages of ${id}`)
    }
  }
  return faults
}
