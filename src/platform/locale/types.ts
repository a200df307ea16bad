/** The two-letter language code that the device is set to. */
export type GetDeviceLocale = () => string
