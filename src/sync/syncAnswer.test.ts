import type { ApiResponse } from '../api/types'
import { judge, type Verdict } from './syncAnswer'

const page = (pageStatus: number): ApiResponse => ({ status: 0, body: null, pageStatus })

test.each<[answer: string, ApiResponse, seconds: number, Verdict]>([
  ['no connection', { status: 0, body: null }, 1, 'failed'],
  ['no answer for long', { status: 0, body: null }, 60, 'tooSlow'],
  ['a filter’s page', page(403), 60, 'strange'],
  ['the page of a network that asks for a sign-in', page(401), 1, 'strange'],
  ['a gateway’s page that forbids large uploads', page(413), 1, 'tooLarge'],
  ['a gateway’s page that tells of a service out of order', page(502), 1, 'failed'],
])('%s', (_, response, seconds, verdict) => {
  expect(judge(response, seconds * 1000)).toBe(verdict)
})
