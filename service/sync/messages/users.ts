import type { Context } from '../../context'
import { updateEntity } from '../changes'
import { type Author, service } from '../publish'
import { readText } from '../read'

export function updateUserLanguage(
  context: Context,
  data: Record<string, unknown>,
  { userId }: Author,
): void {
  const value = readText(data, 'language')
  const patches = [{ op: 'UPDATE' as const, path: '/language', value }]
  updateEntity(context, 'USER', userId, patches, service(userId))
}
