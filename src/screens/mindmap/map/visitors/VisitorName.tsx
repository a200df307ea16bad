import { useState } from 'react'
import type { PaperModel } from '../../../../models/maps/PaperModel'
import { AnonUserNameDialog } from './AnonUserNameDialog'

/** Asks visitors who may add something how they want to be called, once for each opening. */
export function VisitorName({ paper }: { paper: PaperModel }) {
  const [isAsking, setIsAsking] = useState(true)
  const mayAdd = Object.values(paper.get('publicPermissions')).some((isAllowed) => isAllowed)
  return <AnonUserNameDialog isVisible={isAsking && mayAdd} onClose={() => setIsAsking(false)} />
}
