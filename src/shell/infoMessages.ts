/** The info message of who has been asked to invite others. */
export const WEBAPP_ONBOARDING_INVITE = 'WEBAPP_ONBOARDING_INVITE'
