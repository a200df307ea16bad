/*
 * What adjusts the whole process, once, at load. The entry imports this before everything else, so
 * that a fault in any other module is reported and every log line reaches the crash reporter.
 */
import { installCrashReporting } from './app/setup/crashReporting'
import { installGlobals } from './app/setup/globals'
import { installWindowRules } from './app/setup/multiWindow'
import { fixFontSizes, postponeStyles } from './platform/rootView'
import { installBackgroundTimers } from './platform/timers'

fixFontSizes()
postponeStyles()
installCrashReporting()
installBackgroundTimers()
installGlobals()
installWindowRules()
