import { AppConfig } from '../basics/appConfig'

/**
 * An emoji that serves as a picture is stored with the address of its drawing. This gives the
 * address of the same emoji as a bitmap, which every picture view can show, and any other address
 * as it is.
 */
export function maybeConvertEmojiSVGImageToPNG(url: string): string {
  const host = AppConfig.emojiHost.toLowerCase()
  const address = url.toLowerCase().replace(/^https?:\/\//, '')
  if (!host || (address !== host && !address.startsWith(`${host}/`))) return url
  return url.replace('.svg', '.png').replace('svg', '72x72')
}
