/** Where the device's credential store keeps the auth token from one start to the next. */
export const TOKEN_ENTRY = { service: 'tovra-token', username: 'BriskoToken' }
