/** Tells the platform's side of the app which language its user reads, as "en" or "pt_BR". */
export type SetLanguage = (code: string) => void

/** Ends the app; when its user opens it again, it starts afresh. */
export type ExitApp = () => void
