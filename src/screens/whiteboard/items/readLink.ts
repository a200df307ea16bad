import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'

const toText = (value: unknown): string => (typeof value === 'string' ? value : '')

/** What is known of the page behind a link. Any client may have written it. */
export function readLink(item: ProjectBoardItemModel) {
  const { url, title, description, image } = item.getData() ?? {}
  return {
    url: toText(url),
    title: toText(title),
    description: toText(description),
    image: toText(image),
  }
}
