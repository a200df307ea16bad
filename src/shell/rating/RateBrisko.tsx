export function RateBrisko() {
  return null
}
