import { useTranslation } from '../../../i18n/useTranslation'
import type { ScreenProps } from '../../../shell/navigation/screenProps'
import { useOpenDocument } from '../../../ui/documents/details/useOpenDocument'
import { Divider } from '../../../ui/kit/Divider'
import { ScreenPage } from '../../../ui/page/ScreenPage'
import { Loader } from '../../../ui/widgets/Loader'
import { PaperPassword } from './PaperPassword'
import { PaperPublicPermissions } from './PaperPublicPermissions'
import { PaperShare } from './PaperShare'

/** Opens a mind map to everybody who has its link, and says what they may do there. */
export function PaperShareScreen({ navigation, params: { paperId } }: ScreenProps<'PaperShare'>) {
  const { t } = useTranslation()
  const paper = useOpenDocument({ type: 'PAPER', id: paperId, navigation })
  return (
    <ScreenPage title={t('Public Sharing')} bar={{ leftAction: 'BACK' }}>
      {paper ? <PaperShare paper={paper} /> : <Loader size="small" />}
      {paper?.isPublic() && !paper.isTypeTemplate() && (
        <>
          <Divider />
          <PaperPublicPermissions paper={paper} navigation={navigation} />
          <Divider />
          <PaperPassword paper={paper} navigation={navigation} />
        </>
      )}
    </ScreenPage>
  )
}
