import { useEffect, useState } from 'react'
import { Platform } from 'react-native'
import { EventBus } from '../../app/eventBus'
import { requestReview } from '../../platform/storeReview'
import { RateBriskoModal } from './RateBriskoModal'
import { takeRatingRequest } from './ratingRequest'

/** Waits until it is time to ask the user for a rating. */
export function RateBrisko() {
  const [isVisible, setIsVisible] = useState(false)
  useEffect(() => {
    // Where the system has a sheet for it, nothing of ours is shown. What runs in a browser is in no store.
    const show = async () => {
      if (takeRatingRequest() && Platform.OS !== 'web') setIsVisible(!(await requestReview()))
    }
    EventBus.on('rateBrisko:showPopup', show)
    void show()
    return () => {
      EventBus.off('rateBrisko:showPopup', show)
    }
  }, [])
  return (
    <RateBriskoModal
      isVisible={isVisible}
      onCloseModal={() => setIsVisible(false)}
      modalProps={{ onBackdropPress: () => {} }}
    />
  )
}
