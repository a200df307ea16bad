export interface DeviceName {
  manufacturer?: string
  name?: string
}

/** What is known of the device and of this build of the app; it doesn't change while the app runs. */
export interface Device {
  /** How the app introduces itself to the service: "android", "ipad" or "iphone". */
  readonly sourceName: string
  /** Version name and build number, as 3.12.1.456. */
  readonly readableVersion: string
  readonly versionName: string
  readonly isTablet: boolean
  readonly manufacturer: string
  readonly modelCode: string
  readonly uniqueId: string
  readonly systemName: 'android' | 'ios' | 'web'
  readonly systemVersion: string
  /** Of Android; elsewhere 0. */
  readonly apiLevel: number
  /** What a model code stands for, where that is known. */
  modelName(code: string): DeviceName | null
}
