import { useCallback, useState } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { usePressedList } from '../../ui/lists/usePressedList'
import { keepPlaces, type ListedChats } from './overviewList'

/**
 * Chats change places only while their list is at its top, and not under a finger. Another `question` is
 * answered at once.
 */
export function useChatPlaces(sections: ListedChats, question: string) {
  const [isAway, setIsAway] = useState(false)
  const [isPressed, pressProps] = usePressedList()
  const [shown, setShown] = useState({ sections, question })

  const isSteady = (isAway || isPressed) && shown.question === question
  const now = isSteady ? keepPlaces(shown.sections, sections) : sections
  if (now !== shown.sections || question !== shown.question) setShown({ sections: now, question })

  const onScroll = useCallback(
    ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      setIsAway(nativeEvent.contentOffset.y > 0),
    [],
  )
  return { places: now, pressProps, onScroll }
}
