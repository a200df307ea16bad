import { memo } from 'react'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { ImagePreview } from './ImagePreview'
import { TitledCard } from './TitledCard'

export const BoardItemFlowchart = memo(({ item }: { item: ProjectBoardItemModel }) => (
  <TitledCard item={item} icon="wb-flowchart">
    <ImagePreview item={item} />
  </TitledCard>
))
