import { useCallback, useEffect, useState } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { keepPlaces, type ListedChats } from './overviewList'

/** No press takes longer. */
const PRESS = 1000

/**
 * Chats change places only while their list is at its top, and not under a finger: browsers open what
 * is there when it leaves. Another `question` is answered at once.
 */
export function useChatPlaces(sections: ListedChats, question: string) {
  const [isAway, setIsAway] = useState(false)
  const [press, setPress] = useState<object | null>(null)
  const [shown, setShown] = useState({ sections, question })
  useEffect(() => {
    if (!press) return
    const timer = setTimeout(() => setPress(null), PRESS)
    return () => clearTimeout(timer)
  }, [press])

  const isSteady = (isAway || press !== null) && shown.question === question
  const now = isSteady ? keepPlaces(shown.sections, sections) : sections
  if (now !== shown.sections || question !== shown.question) setShown({ sections: now, question })

  const onPress = useCallback(() => {
    setPress({})
    return false
  }, [])
  const onScroll = useCallback(
    ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      setIsAway(nativeEvent.contentOffset.y > 0),
    [],
  )
  return { places: now, onPress, onScroll }
}
