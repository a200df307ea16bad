/** What the upload queue takes. In a browser it is the `File` itself. */
export interface InsertedFile {
  /** Where the file lies on a phone. */
  uri?: string
  type: string
  name: string
  size: number
  /** The address in the web of a picture that the keyboard found there. */
  linkUri?: string | null
}

/**
 * Tells of files that are put into a text field: pictures of the keyboard on phones, pasted ones in a
 * browser. Give it the toolkit's field. Ends with the function that it gives.
 */
export type FollowInsertedFiles = (
  field: unknown,
  onInsert: (file: InsertedFile) => void,
) => () => void
