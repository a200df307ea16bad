import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { ProgressBar } from '../../ui/kit/ProgressBar'
import { BKTopBar } from '../../ui/topbar/BKTopBar'

/** Most code is there before anybody could see that it was missing. */
const LATE = 500

/** Whether it takes so long that people should see that something goes on. */
export function useIsLate(): boolean {
  const [isLate, setIsLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), LATE)
    return () => clearTimeout(timer)
  }, [])
  return isLate
}

/** Stands for a screen whose code a browser is still fetching, and leads back from it. */
export function OpeningScreen() {
  const isLate = useIsLate()
  return (
    isLate && (
      <View>
        <BKTopBar label="" leftAction="BACK" />
        <ProgressBar />
      </View>
    )
  )
}
