import { type ReactNode, useContext } from 'react'
import { StyleSheet } from 'react-native'
import { markAsSeen } from '../../models/people/markAsSeen'
import { useEntityManager } from '../base/useEntityManager'
import { GuideCover } from './GuideCover'
import { OnboardingContext } from './OnboardingContext'
import type { SpaceGuideOptions } from './SpaceGuide'

interface FirstGuideProps {
  /** Noted with the user once they have seen the guide. */
  seenKey: string
  /** What it ticks off in the list of first steps. */
  step: string
  children: (onDismiss: NonNullable<SpaceGuideOptions['onDismiss']>) => ReactNode
}

/** Lays a guide over a screen until the user has seen it. Who quits it hasn't taken that step yet. */
export function FirstGuide({ seenKey, step, children }: FirstGuideProps) {
  const entityManager = useEntityManager()
  const { removeShowOnboardingOverride } = useContext(OnboardingContext)
  return (
    <GuideCover style={styles.layer}>
      {children((_event, hasQuit) => {
        markAsSeen(entityManager, hasQuit ? [seenKey] : [seenKey, step])
        removeShowOnboardingOverride(seenKey)
      })}
    </GuideCover>
  )
}

const styles = StyleSheet.create({
  layer: { zIndex: 2, pointerEvents: 'box-none' },
})
