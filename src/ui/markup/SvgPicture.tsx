import { SvgUri } from 'react-native-svg'

/** A drawing from elsewhere, as large as its surroundings. */
export function SvgPicture({ uri }: { uri: string }) {
  return <SvgUri uri={uri} width="100%" height="100%" />
}
