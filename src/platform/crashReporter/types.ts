export interface Breadcrumb {
  readonly message: string
  readonly category: string
  readonly level: 'log' | 'warning' | 'error'
}

interface CrashReporterOptions {
  /** Where reports go. Null: nowhere, breadcrumbs only stay in `breadcrumbs`. */
  dsn: string | null
  environment: string
  autoSessionTracking: boolean
  tracesSampleRate: number
}

export interface CrashReporter {
  init(options: CrashReporterOptions): void
  /** The text of a breadcrumb is only read when somebody looks at it. */
  addBreadcrumb(breadcrumb: Breadcrumb): void
  setUserId(id: string | null): void
  /** Tells of an error that the app has dealt with. */
  report(error: unknown): void
  /** Ends the app as a fault in native code would, to see that it is reported. */
  crash(): void
  wrapRoot<Component>(root: Component): Component
  /** The newest ones, oldest first, when nothing is reported. */
  readonly breadcrumbs: readonly Breadcrumb[]
}
