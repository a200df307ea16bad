export interface Breadcrumb {
  readonly message: string
  readonly category: string
  readonly level: 'log' | 'warning' | 'error'
}

export interface CrashReporterOptions {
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
  wrapRoot<Component>(root: Component): Component
  /** The newest ones, oldest first, when nothing is reported. */
  readonly breadcrumbs: readonly Breadcrumb[]
}
