/** Tells the platform's side of the app which language its user reads, as "en" or "pt_BR". */
export type SetLanguage = (code: string) => void

/** Ends the app; when its user opens it again, it starts afresh. */
export type ExitApp = () => void

/**
 * Starts the app afresh if its server has another build by now, and with it no longer the files of this one.
 * Broken code is fetched anew from the same build, too. The same screen opens again. Only browsers fetch the
 * app from a server, whose answer comes too late for those who have stopped waiting.
 */
export type RenewApp = (isBroken?: boolean, isAwaited?: () => boolean) => Promise<void>

/**
 * As long as this is true, a browser asks before it closes the page. Phones ask nobody. Returns what ends it.
 */
export type AskBeforeClosing = (isNeeded: () => boolean) => () => void
