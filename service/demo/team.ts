import { identityKey, linkedIdentities, providers } from '../auth/identities'
import { hashPassword, hashSecret } from '../auth/secrets'
import {
  consentLogin,
  demoLogin,
  partnerLogin,
  secondLogin,
  twoFactorLogin,
  unfinishedLogin,
} from '../demoLogin'
import type { Contact, UserRecord } from '../entities/records'
import { createInbox, createUser } from '../entities/users'
import { type Demo, demoId, userId } from './Demo'

export type PersonKey =
  | 'ellen'
  | 'priya'
  | 'jonas'
  | 'tomas'
  | 'aiko'
  | 'grace'
  | 'marco'
  | 'lucia'
  | 'nina'
  | 'pia'
  | 'tovra'

interface PersonRow {
  key: PersonKey
  fullname: string
  email: string
  palette: number
  /** Hours since the person was last there. */
  seen: number
  more?: Partial<UserRecord>
}

/** Juniper Lane: a small workshop that builds furniture and sells it in its shop and online. */
const team: PersonRow[] = [
  { key: 'ellen', fullname: 'Ellen Marsh', email: demoLogin.email, palette: 23, seen: 0 },
  { key: 'priya', fullname: 'Priya Nair', email: secondLogin.email, palette: 18, seen: 0.1 },
  { key: 'jonas', fullname: 'Jonas Weber', email: twoFactorLogin.email, palette: 25, seen: 5 },
  {
    key: 'tomas',
    fullname: 'Tomás Rivera',
    email: 'tomas@tovra.test',
    palette: 27,
    seen: 0.05,
    more: { presenceStatusType: 'BUSY', presenceStatusText: 'At the saw, back at three' },
  },
  {
    key: 'aiko',
    fullname: 'Aiko Tanaka',
    email: 'aiko@tovra.test',
    palette: 8,
    seen: 0.1,
    more: { presenceStatusType: 'AWAY', presenceStatusText: 'On lunch' },
  },
  {
    key: 'grace',
    fullname: 'Grace Okafor',
    email: consentLogin.email,
    palette: 12,
    seen: 26,
    more: { needToUpdateMarketingEmailsV2: true },
  },
]

/**
 * Those who don't belong to the team: someone who asks to connect, someone not yet signed up, and
 * the service itself, which owns its templates.
 */
const others: PersonRow[] = [
  {
    key: 'marco',
    fullname: 'Marco Bellini',
    email: 'marco@bellini-legno.test',
    palette: 5,
    seen: 2,
  },
  {
    key: 'lucia',
    fullname: 'lucia@lightandlens.test',
    email: 'lucia@lightandlens.test',
    palette: 30,
    seen: 0,
    more: { status: 'PENDING', lastActiveAt: null },
  },
  {
    key: 'nina',
    fullname: 'Nina Lund',
    email: unfinishedLogin.email,
    palette: 31,
    seen: 48,
    more: { signupStep: 'EMAIL_CONFIRMATION', seenInfoMessages: [] },
  },
  {
    key: 'pia',
    fullname: 'Pia Holm',
    email: partnerLogin.email,
    palette: 3,
    seen: 50,
    more: {
      signupStep: 'PARTNER_TERMS_AGREEMENT',
      tovraPartnerId: 'pellwick',
      seenInfoMessages: [],
    },
  },
  { key: 'tovra', fullname: 'Tovra', email: 'templates@tovra.test', palette: 14, seen: 9000 },
]

const teamKeys = team.map(({ key }) => key)

export const getName = (key: PersonKey) =>
  [...team, ...others].find((person) => person.key === key)?.fullname ?? key

/** What the guides of the app have already been shown for. */
const seenInfoMessages = [
  'WEBAPP_ONBOARDING_INVITE',
  'ANDROID_ONBOARDING_WORKFLOW',
  'ANDROID_ONBOARDING_AZ',
  'ANDROID_ONBOARDING_PEOPLE',
  'GUIDE_STEP_CREATE_TASK_BOARD',
]

export function addTeam(demo: Demo): void {
  const password = hashPassword(demoLogin.password)
  for (const person of [...team, ...others]) {
    const user = addPerson(demo, person)
    if (user.status === 'PENDING' || person.key === 'tovra') continue
    demo.context.store.put('ACCOUNT', {
      _id: user._id,
      email: person.email,
      password,
      ...(linkedIdentities.has(person.key) && {
        identities: providers.map((provider) => identityKey(provider, person.key)),
      }),
      ...(person.email === twoFactorLogin.email && {
        twoFactor: 'SMS',
        recoveryCodes: twoFactorLogin.recoveryCodes.map(hashSecret),
      }),
    })
    demo.context.store.put('PROJECT', createInbox(user, demoId(`inbox ${person.key}`)))
  }
}

function addPerson(demo: Demo, { key, fullname, email, palette, seen, more }: PersonRow) {
  const user = createUser(demo.context, {
    _id: userId(key),
    createdAt: demo.ago(400),
    fullname,
    email,
    status: 'CURRENT',
    avatarPalette: `PALETTE_${palette}`,
    lastActiveAt: demo.ago(0, seen),
    seenInfoMessages,
    completedTasksAchievementCurrentCount: 47,
    completedTasksAchievementDismissedCount: 25,
    tags: ['wood', 'suppliers', 'photos', 'shop', 'online'],
    contacts: getContacts(demo, key),
    ...more,
  })
  demo.context.store.put('USER', user)
  return user
}

function getContacts(demo: Demo, key: PersonKey): Contact[] {
  const isInTeam = teamKeys.includes(key)
  const contacts: Contact[] = (isInTeam ? teamKeys : []).flatMap((other, at) =>
    other === key
      ? []
      : {
          userId: userId(other),
          status: 'CURRENT',
          favourite: key === 'ellen' && other === 'priya',
          lastInteractedAt: demo.ago(at, 3),
        },
  )
  if (key === 'ellen') {
    contacts.push({ userId: userId('marco'), status: 'INVITE_RECEIVED' })
    contacts.push({ userId: userId('lucia'), status: 'INVITE_SENT' })
  }
  if (key === 'marco') contacts.push({ userId: userId('ellen'), status: 'INVITE_SENT' })
  if (key === 'lucia') contacts.push({ userId: userId('ellen'), status: 'INVITE_RECEIVED' })
  return contacts
}
