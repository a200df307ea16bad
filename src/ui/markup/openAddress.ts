import { log, redactUrl } from '../../app/log'
import { showAlert } from '../../platform/alerts'
import { copyText } from '../../platform/clipboard'
import { openUrl } from '../../platform/openUrl'

type Opening = {
  address: string
  /** What a log line calls the address, as "jump link". */
  kind: string
  /** Stands for the address in a log line where it holds secrets. */
  loggedAs?: string
  onSuccess?: () => void
}

/** Leaves the app for an address. When that fails, the user may take the address along. */
export function openAddress({ address, kind, loggedAs, onSuccess }: Opening): void {
  openUrl(address).then(onSuccess, (error) => {
    log(`External: Failed to open ${kind} url`, loggedAs ?? redactUrl(address), error)
    offerCopy(address)
  })
}

function offerCopy(address: string): void {
  const copy = () =>
    void copyText(address).catch((error) => log('External: Failed to copy a link', error))
  showAlert({
    title: "Can't open browser",
    message: "Try tapping COPY LINK, then paste it into your browser's address bar.",
    buttons: [{ text: 'CANCEL' }, { text: 'COPY LINK', onPress: copy }],
  })
}
