import { later } from './navigation/later'

// In a browser its code comes after the home screen.

export const MarketingEmailsV2Modal = later(
  async () => (await import('./MarketingEmailsV2Modal')).MarketingEmailsV2Modal,
  () => null,
)
