export function ForceUpdateScreen() {
  return null
}
