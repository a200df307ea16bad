import { type Handler, route } from '../http/router'
import { html, page } from '../pages/page'

const openToAll = {
  PROJECT: 'This template is open to everybody who has its link.',
  PAPER: 'This mind map is open to everybody who has its link.',
} as const

/** What the link to a public template or mind map opens, for anybody. */
const show =
  (type: keyof typeof openToAll): Handler =>
  ({ parameters }, { store }) => {
    const document = store.get(type, parameters.id)
    if (!document || document.deleted || document.visibility !== 'PUBLIC') {
      const content = html`<p>Nobody shares anything here, or not any more.</p>`
      return page({ status: 404, title: 'Not found', content })
    }
    const content = html`<p>${openToAll[type]}</p>
      <p>The local service only has this short page.</p>`
    return page({ title: document.publicPasswordSet ? 'With a password' : document.name, content })
  }

export const shareRoutes = [
  route('GET', '/share/projects/:id', show('PROJECT')),
  route('GET', '/share/mindmaps/:id', show('PAPER')),
]
