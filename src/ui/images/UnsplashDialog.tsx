import type { Api } from '../../api/Api'
import { type Translation, withTranslation } from '../../i18n/useTranslation'
import { warn } from '../../log'
import { compose } from '../base/compose'
import { PureComponent } from '../base/PureComponent'
import { SearchField } from '../fields/SearchField'
import { FullScreenDialog } from '../kit/FullScreenDialog'
import { TopBarWrapper } from '../kit/TopBarWrapper'
import { BKTopBar } from '../topbar/BKTopBar'
import { PhotoList } from './PhotoList'
import { noSearch, PhotoSearch, type PhotoSearchState } from './PhotoSearch'
import type { Photo } from './readPhotos'

interface UnsplashDialogProps {
  isVisible: boolean
  onClose?: () => void
  /** Called with the photo that the user took, after `onClose`. */
  onSelectImage?: (photo: Photo) => void
}

const TITLE = 'Unsplash'

class PhotoDialog extends PureComponent<UnsplashDialogProps & Translation, PhotoSearchState> {
  override state = noSearch

  private readonly search = new PhotoSearch(
    () => this.api,
    (state) => this.setState(state),
  )

  private get api(): Api {
    if (!this.entityManager) throw new Error('Pictures are searched for by signed-in users only')
    return this.entityManager.getAPI()
  }

  override componentWillUnmount(): void {
    super.componentWillUnmount()
    this.search.abort()
  }

  private readonly close = (): void => {
    this.props.onClose?.()
    this.search.reset()
  }

  private readonly select = (photo: Photo): void => {
    const { onSelectImage } = this.props
    this.close()
    if (!onSelectImage) return
    onSelectImage(photo)
    this.api.unsplashDownload({ unsplashImageId: photo.id }, ({ status }) => {
      if (status !== 204) warn('UnsplashDialog: Failed to record download with Unsplash API')
    })
  }

  override render() {
    const { t, isVisible } = this.props
    const toolbar = (
      <TopBarWrapper>
        <BKTopBar label={TITLE} leftIcon="arrow-left" onPressLeftIcon={this.close} />
        <SearchField
          autoFocus
          value={this.state.searchTerm}
          placeholder={t('Search for images on unsplash.com')}
          onChangeText={(text) => this.search.changeTerm(text)}
        />
      </TopBarWrapper>
    )
    return (
      <FullScreenDialog
        isVisible={isVisible}
        onClose={this.close}
        label={TITLE}
        toolbar={toolbar}
        isScrollable={false}
        isSafeToLeave
      >
        <PhotoList
          search={this.state}
          onEnd={() => this.search.loadMore()}
          onSelect={this.select}
        />
      </FullScreenDialog>
    )
  }
}

/** Finds a photo in an image library, for a whiteboard or a mind map. */
export const UnsplashDialog = compose<UnsplashDialogProps>(withTranslation)(PhotoDialog)
