import { useMemo } from 'react'
import type { BaseModel } from '../../entities/BaseModel'
import type { CommentRecord } from '../../models/attributeTypes'
import { useEntityValue } from '../base/useEntityValue'
import { useSpokenWords } from './useSpokenWords'

const NONE: CommentRecord[] = []

/** Lets screen readers say what others comment on something while its comments are seen. */
export function useSpokenComments(item: BaseModel, isSeen: boolean): void {
  const comments = useEntityValue(
    item,
    'change:comments',
    () => (item.get('comments') as CommentRecord[] | undefined) ?? NONE,
  )
  const words = useMemo(
    () => comments.map(({ text, ...comment }) => ({ ...comment, getText: () => text ?? '' })),
    [comments],
  )
  useSpokenWords(words, isSeen)
}
