import { memo } from 'react'
import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import { withBoundary } from '../base/Boundary'
import { useForceRender } from '../base/useForceRender'
import { brokenRow } from '../lists/brokenRow'
import { PaperItemListItem, type PaperItemListItemProps } from './PaperItemListItem'

type OwnProps = 'paperId' | 'paperItemId' | 'paperItemText' | 'paperItemCreatedBy'

export interface BranchRowProps extends Omit<PaperItemListItemProps, OwnProps> {
  paperItem: PaperItemModel
  /** What has been typed so far, while the branch is edited. */
  typedText?: string
}

/** The row of a branch, which follows it by itself: lists only say which branches there are. */
export const BranchRow = memo(
  withBoundary('branch', PlainBranchRow, ({ paperItem }) => paperItem, brokenRow),
)

function PlainBranchRow({ paperItem, typedText, ...options }: BranchRowProps) {
  useForceRender(paperItem, 'change:text change:paperId')
  return (
    <PaperItemListItem
      paperId={paperItem.getPaperId()}
      paperItemId={paperItem.id}
      paperItemText={typedText ?? paperItem.getText()}
      paperItemCreatedBy={paperItem.get('createdBy')}
      {...options}
    />
  )
}
