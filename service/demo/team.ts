import { identityKey, linkedIdentities, providers } from '../auth/identities'
import { hashPassword, hashSecret } from '../auth/secrets'
import { consentLogin, demoLogin, secondLogin, twoFactorLogin } from '../demoLogin'
import type { Contact, UserRecord } from '../entities/records'
import { createInbox, createUser } from '../entities/users'
import { getPictureUrl } from '../pictures/getPicture'
import { portraits } from '../pictures/portraits'
import { getOtherContacts } from './contacts'
import { type Demo, demoId, userId } from './Demo'
import { otherPeople } from './otherPeople'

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
  | 'otto'
  | 'ines'
  | 'joao'
  | 'carys'
  | 'sofia'
  | 'viktor'
  | 'hannah'
  | 'hugo'
  | 'meiling'
  | 'noor'
  | 'emil'
  | 'tovra'

export interface PersonRow {
  key: PersonKey
  fullname: string
  email: string
  palette: number
  /** Hours since the person was last there. */
  seen: number
  /** Days since they signed up. */
  joined?: number
  more?: Partial<UserRecord>
}

/** Juniper Lane: a small workshop that builds furniture and sells it in its shop and online. */
const team: PersonRow[] = [
  {
    key: 'ellen',
    fullname: 'Ellen Marsh',
    email: demoLogin.email,
    palette: 23,
    seen: 0,
    more: { evernoteStatus: 'AUTHORIZED' },
  },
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

const teamKeys = team.map(({ key }) => key)

const names = new Map<string, string>(
  [...team, ...otherPeople].map(({ key, fullname }) => [key, fullname]),
)

export const getName = (key: PersonKey): string => names.get(key) ?? key

export const isPersonKey = (key: string): key is PersonKey => names.has(key)

/** What the guides of the app have already been shown for. */
const seenInfoMessages = [
  'WEBAPP_ONBOARDING_INVITE',
  'ANDROID_ONBOARDING_WORKFLOW',
  'ANDROID_ONBOARDING_AZ',
  'ANDROID_ONBOARDING_PEOPLE',
  'ANDROID_ONBOARDING_MINDMAP',
  'GUIDE_STEP_CREATE_TASK_BOARD',
]

export function addTeam(demo: Demo): void {
  const password = hashPassword(demoLogin.password)
  for (const person of [...team, ...otherPeople]) {
    const user = addPerson(demo, person)
    if (user.status !== 'CURRENT' || person.key === 'tovra') continue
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

function addPerson(demo: Demo, person: PersonRow) {
  const { key, fullname, email, palette, seen, joined = 400, more } = person
  const user = createUser(demo.context, {
    _id: userId(key),
    createdAt: demo.ago(joined),
    fullname,
    email,
    status: 'CURRENT',
    avatarPalette: `PALETTE_${palette}`,
    avatarUrl: getPortrait(demo, fullname),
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

/** Some people show a picture of themselves in place of their initials. */
function getPortrait({ origin }: Demo, fullname: string): string | null {
  const name = `portrait of ${fullname.split(' ')[0]}`
  return Object.hasOwn(portraits, name) ? getPictureUrl(origin, name) : null
}

function getContacts(demo: Demo, key: PersonKey): Contact[] {
  const isInTeam = teamKeys.includes(key)
  const colleagues: Contact[] = (isInTeam ? teamKeys : []).flatMap((other, at) =>
    other === key
      ? []
      : {
          userId: userId(other),
          status: 'CURRENT',
          favourite: key === 'ellen' && other === 'priya',
          lastInteractedAt: demo.ago(at, 3),
        },
  )
  return [...colleagues, ...getOtherContacts(demo, key)]
}
