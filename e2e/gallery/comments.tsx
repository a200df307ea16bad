/*
 * Lists the comment examples over one store, each marked isAlone, including one without the right
 * to comment.
 */
import { Answer, Comment, WithoutRight } from './comments/Composers'
import { store } from './comments/task'
import { withStore } from './page/Gallery'

export const sections = withStore(store, [
  { title: 'Comment', Example: Comment, isAlone: true },
  { title: 'Answer', Example: Answer, isAlone: true },
  { title: 'Without the right', Example: WithoutRight, isAlone: true },
])
