import { View } from 'react-native'
import { useEntityManager } from '../../../../ui/base/useEntityManager'
import { leaveDocument } from '../../../../ui/documents/details/leaveGoneDocument'
import type { ScreenNavigation } from '../../../../ui/kit/screen/navigation'
import { ScreenPage } from '../../../../ui/page/ScreenPage'
import { AnonUserAuthenticationButtons } from './AnonUserAuthenticationButtons'
import { EnterPasswordDialog } from './EnterPasswordDialog'

interface LockedMapProps {
  paperId: string
  navigation: ScreenNavigation
  /** The service gives the map now. */
  onOpen: () => void
}

/** In the place of a public map that has a password. */
export function LockedMap({ paperId, navigation, onOpen }: LockedMapProps) {
  const isAnonymous = useEntityManager().user?.isAnonUser() === true
  return (
    <>
      <ScreenPage title="" width="window" bar={{ leftAction: isAnonymous ? null : 'BACK' }}>
        <View />
      </ScreenPage>
      {isAnonymous && <AnonUserAuthenticationButtons />}
      <EnterPasswordDialog
        isVisible
        paperId={paperId}
        onClose={(isOpen) => (isOpen ? onOpen() : leaveDocument(navigation))}
      />
    </>
  )
}
