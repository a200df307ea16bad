import { SvgUri } from 'react-native-svg'

/** A drawing from elsewhere, as large as its surroundings. */
export function SvgPicture({ uri, onError }: { uri: string; onError: () => void }) {
  return <SvgUri uri={uri} onError={onError} width="100%" height="100%" />
}
