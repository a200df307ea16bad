import { Answer, Comment, WithoutRight } from './comments/Composers'
import type { Section } from './page/Gallery'

export const sections: Section[] = [
  { title: 'Comment', Example: Comment, isAlone: true },
  { title: 'Answer', Example: Answer, isAlone: true },
  { title: 'Without the right', Example: WithoutRight, isAlone: true },
]
