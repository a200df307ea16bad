import { newcomerLogin, partnerLogin, unfinishedLogin } from '../demoLogin'
import type { PersonRow } from './team'

/** People of other companies, by where their address is. */
const acquaintances = (
  [
    ['otto', 'Otto Brandt', 'otto@brandt-forst.test', 11],
    ['joao', 'João Pedro Albuquerque de Vasconcelos Figueiredo', 'joao@quinta-azul.test', 33],
    ['carys', 'Carys Llewelyn', 'carys@llyfrau.test', 20],
    ['sofia', 'Sofia Lindqvist', 'sofia@kvarnbageri.test', 6],
    ['viktor', 'Viktor Sand', 'viktor@megamachines.test', 36],
    ['hannah', 'Hannah Price', 'hannah@priceandsons.test', 29],
    ['hugo', 'Hugo Lambert', 'hugo@cafe-lambert.test', 2],
    ['meiling', '林美玲', 'meiling@teahouse.test', 16],
  ] as const
).map(([key, fullname, email, palette], at) => ({
  key,
  fullname,
  email,
  palette,
  seen: 7 + at * 9,
}))

/**
 * Those who don't belong to the team: someone who asks to connect, some not yet signed up, one who is
 * gone, and the service itself, which owns its templates.
 */
export const otherPeople: PersonRow[] = [
  ...acquaintances,
  {
    key: 'ines',
    fullname: 'ines@ceramica-ines.test',
    email: 'ines@ceramica-ines.test',
    palette: 22,
    seen: 0,
    more: { status: 'PENDING', lastActiveAt: null },
  },
  {
    key: 'noor',
    fullname: 'Noor Haddad',
    email: newcomerLogin.email,
    palette: 9,
    seen: 0.2,
    joined: 0.1,
    more: {
      tags: [],
      seenInfoMessages: ['WEBAPP_ONBOARDING_INVITE'],
      completedTasksAchievementCurrentCount: 0,
      completedTasksAchievementDismissedCount: 0,
    },
  },
  {
    key: 'emil',
    fullname: 'Deleted user',
    email: '',
    palette: 17,
    seen: 4000,
    more: { status: 'DELETED', deleted: true, email: null },
  },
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
