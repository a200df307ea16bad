/** Where the sign-in and the counters of usage are reported. This app records and sends nothing. */
export const Tracking = {
  identify(_user?: unknown): void {},
  track(_event?: string, _details: Record<string, unknown> = {}): void {},
  increment(_counter?: string, _by = 1): void {},
  reset(): void {},
}
