export interface PickedDocument {
  uri: string
  type: string
  name: string
  size: number
}

export interface PickedPhoto {
  path: string
  mime: string
  size: number
  /** Phones tell what the photo is called in their gallery, when it has a name there. */
  filename?: string | null
  /** In pixels; a browser doesn't know them of pictures that it can't show. */
  width?: number
  height?: number
}

export interface PhotoOptions {
  /** Only for the gallery. */
  multiple?: boolean
  /** Lets the user cut a part out. */
  cropping?: boolean
  /** The part may have any proportions. */
  freeStyleCropEnabled?: boolean
  /** The size of the part in pixels, and so its proportions. */
  width?: number
  height?: number
  /** Phones may keep photos in a format that others can't show. */
  forceJpg?: boolean
  /**
   * The picture will be shown to everybody, not offered as a file. In a browser, one that not every device can show
   * becomes a JPEG, and is refused where that fails.
   */
  isForEverybody?: boolean
  /** From 0 to 1. */
  compressImageQuality?: number
  compressImageMaxWidth?: number
  compressImageMaxHeight?: number
}

/** What stands on the pickers that the system doesn't bring along, in the user's language. */
export interface PickerWords {
  crop: string
  choose: string
  cancel: string
  wait: string
  /** For screen readers: what marks the part that stays, and what changes its size. */
  frame: string
  corner: string
}

/**
 * The device's own pickers. A user who cancels has picked nothing; whatever else goes wrong rejects.
 * A browser opens them only right after a press.
 */
export interface FilePickers {
  pickDocuments(): Promise<PickedDocument[]>
  takePhoto(options: PhotoOptions, words: PickerWords): Promise<PickedPhoto[]>
  pickPhotos(options: PhotoOptions, words: PickerWords): Promise<PickedPhoto[]>
  /** Lets the user cut a part out of the picture at a web address. An abort ends the download. */
  cropPicture(
    address: string,
    options: PhotoOptions,
    words: PickerWords,
    signal: AbortSignal,
  ): Promise<PickedPhoto[]>
}

/** What a picker's error may have as its `code`. */
export const NO_PICTURE = 'E_NO_IMAGE_DATA_FOUND'
export const NOT_ALLOWED = 'E_PERMISSION_MISSING'
export const NOT_SHOWABLE = 'E_PICTURE_NOT_SHOWABLE'

export const createLoadError = (cause?: unknown) =>
  Object.assign(new Error('The picture could not be loaded', { cause }), { code: NO_PICTURE })

export const createShowError = (cause?: unknown) =>
  Object.assign(new Error('The picture can’t be shown to everybody', { cause }), {
    code: NOT_SHOWABLE,
  })
