import { AppConfig } from '../../basics/appConfig'
import { readBuildSettings } from '../../platform/buildSettings'
import { type Breadcrumb, crashReporter } from '../../platform/crashReporter'
import { LogLine, toText } from './LogLine'

/** Starts the crash reporter and turns every log line, from now on, into one of its breadcrumbs. */
export function installCrashReporting(): void {
  crashReporter.init({
    dsn: reportAddress(),
    environment: AppConfig.env,
    autoSessionTracking: true,
    tracesSampleRate: 0.1,
  })
  replaceLogFunctions()
}

/** Null when the build names no service that takes the reports. */
function reportAddress(): string | null {
  const { SENTRY_KEY, SENTRY_HOST } = readBuildSettings()
  return SENTRY_HOST ? `https://${SENTRY_KEY}@${SENTRY_HOST}/${AppConfig.sentry.id}` : null
}

type Print = (...parts: unknown[]) => void

/** Whoever develops the app also reads the lines in their terminal. */
const isDevelopment = () => (globalThis as { __DEV__?: boolean }).__DEV__ === true

// A terminal shows errors with their stacks.
const toPrint = (part: unknown) => (part instanceof Error ? part : toText(part))

function replaceLogFunctions(): void {
  const breadcrumbsOf =
    (level: Breadcrumb['level'], print: Print): Print =>
    (...parts) => {
      crashReporter.addBreadcrumb(new LogLine(parts, level))
      if (isDevelopment()) print(...parts.map(toPrint))
    }
  const { log, warn, error } = console
  Object.assign(console, {
    log: breadcrumbsOf('log', log),
    warn: breadcrumbsOf('warning', warn),
    error: breadcrumbsOf('error', error),
  })
}
