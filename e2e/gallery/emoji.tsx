import { CommentField } from './emoji/CommentField'
import { Picker } from './emoji/Picker'
import { ReactionRows } from './emoji/ReactionRows'
import { SingleEmoji } from './emoji/SingleEmoji'
import type { Section } from './page/Gallery'

export const sections: Section[] = [
  { title: 'Reactions', Example: ReactionRows },
  { title: 'Single emoji', Example: SingleEmoji },
  { title: 'Mentions', Example: CommentField },
  { title: 'Emoji picker', Example: Picker, isAlone: true },
]
