export interface WebPageProps {
  /** The whole page as one text, with the policy that it obeys. */
  page: string
  /** Handed to the page once it has loaded, and again when it is another object. */
  data: object
  /** Gets one JSON text a message. The page may show what strangers wrote: trust none of it. */
  onMessage: (text: string) => void
  /** For screen readers. */
  label: string
  /** Whether the page is typed into. Keys that are pressed in it don't reach the app. */
  takesFocus?: boolean
}
