/** Where screens and models report notable actions. This app records and sends none of them. */
export const Analytics = {
  trackEvent(_category?: string, _action?: string): void {},
  trackScreenView(_name?: string): void {},
}
