export function MarketingEmailsV2Modal(_: { onClose: () => void }) {
  return null
}
