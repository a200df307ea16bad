import type { ReactNode } from 'react'
import { Divider } from '../../../ui/kit/Divider'
import { ExpandingItem } from '../../../ui/kit/ExpandingItem'

interface SectionProps {
  title: string
  isFolded?: boolean
  children: ReactNode
}

/** One thing about the look of a branch. */
export const Section = ({ title, isFolded = false, children }: SectionProps) => (
  <>
    <Divider />
    <ExpandingItem title={title} isInitiallyOpen={!isFolded}>
      {children}
    </ExpandingItem>
  </>
)
