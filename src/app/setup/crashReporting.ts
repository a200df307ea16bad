import { readBuildSettings } from '../../platform/buildSettings'
import { type Breadcrumb, crashReporter } from '../../platform/crashReporter'
import { AppConfig } from '../appConfig'
import { LogLine } from './LogLine'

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

function replaceLogFunctions(): void {
  const breadcrumbsOf =
    (level: Breadcrumb['level']) =>
    (...parts: unknown[]) =>
      crashReporter.addBreadcrumb(new LogLine(parts, level))
  Object.assign(console, {
    log: breadcrumbsOf('log'),
    warn: breadcrumbsOf('warning'),
    error: breadcrumbsOf('error'),
  })
}
