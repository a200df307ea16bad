import { type Handler, route } from '../http/router'
import { html, page } from '../pages/page'

/** What the link to a public template opens, for anybody. */
const showTemplate: Handler = ({ parameters }, { store }) => {
  const board = store.get('PROJECT', parameters.id)
  if (!board || board.deleted || board.visibility !== 'PUBLIC') {
    const content = html`<p>Nobody shares anything here, or not any more.</p>`
    return page({ status: 404, title: 'Not found', content })
  }
  const content = html`<p>This template is open to everybody who has its link.</p>
    <p>The local service only has this short page.</p>`
  return page({ title: board.name, content })
}

export const shareRoutes = [route('GET', '/share/projects/:id', showTemplate)]
