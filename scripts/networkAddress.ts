import { networkInterfaces } from 'node:os'

/** The address of this machine in its network, as phones there name it. */
export function findNetworkAddress(): string {
  const addresses = Object.values(networkInterfaces()).flatMap((list) => list ?? [])
  const own = addresses.find(({ family, internal }) => family === 'IPv4' && !internal)
  if (!own) throw new Error('This machine is in no network')
  return own.address
}
