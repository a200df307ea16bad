export interface Login {
  email: string
  password: string
}

/** The member of the demo team that people and browser tests sign in as. */
export const demoLogin = { email: 'demo@tovra.test', password: 'demo-password' }

/** A colleague, to try sharing with in a second window. */
export const secondLogin = { email: 'priya@tovra.test', password: 'demo-password' }

/** Signs in in two steps; the service prints the code. Each recovery code works once. */
export const twoFactorLogin = {
  email: 'jonas@tovra.test',
  password: 'demo-password',
  recoveryCodes: ['elm-4821', 'oak-1937', 'ash-6054'],
}

/** Is asked once whether she wants mails with offers. */
export const consentLogin = { email: 'grace@tovra.test', password: 'demo-password' }

/** Has signed up, but not confirmed her address. */
export const unfinishedLogin = { email: 'nina@tovra.test', password: 'demo-password' }

/** Began today: knows nobody, and has no task, board or chat. */
export const newcomerLogin = { email: 'noor@tovra.test', password: 'demo-password' }

/** Has signed up through a partner, but not accepted the partner's terms. */
export const partnerLogin = { email: 'pia@pellwick.test', password: 'demo-password' }
