import type { ReactNode } from 'react'
import { Divider } from '../../../ui/kit/Divider'
import { ExpandingItem } from '../../../ui/kit/ExpandingItem'

/** One thing about the look of a branch. */
export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <>
    <Divider />
    <ExpandingItem title={title} isInitiallyOpen>
      {children}
    </ExpandingItem>
  </>
)
