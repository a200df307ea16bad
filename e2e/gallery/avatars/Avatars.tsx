/*
 * Draws avatars with and without a photo, a name, a border or a user, and one for each kind of
 * presence. The users are made once, when the module loads, except the nameless one, which
 * AvatarRow makes anew at each drawing. No server is needed, as the one good photo is part of the
 * code.
 */
import { View } from 'react-native'
import { UserModel } from '../../../src/models/people/UserModel'
import type { UserAttributes } from '../../../src/models/people/userAttributes'
import { Avatar } from '../../../src/ui/avatar/Avatar'

const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 16 } as const

/**
 * The encoding matters: a bare # of a colour would end the data address and cut off the drawing.
 */
const PHOTO = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"><rect width="40" height="40" fill="#cfe6fd"/><circle cx="20" cy="16" r="7" fill="#0d84f6"/><circle cx="20" cy="38" r="13" fill="#0d84f6"/></svg>')}`

let count = 0
function createUser(fullname: string, attributes: Partial<UserAttributes> = {}): UserModel {
  count += 1
  const lastActiveAt = new Date().toISOString()
  return new UserModel({ fullname, email: `${count}@example.com`, lastActiveAt, ...attributes })
}

const ann = createUser('Ann Mary Lee')
const bo = createUser('Bo')
const photo = createUser('Cleo Fox', { avatarUrl: PHOTO })
/**
 * Nothing normally listens on port 1, so the picture fails to load and the avatar has to do
 * without it.
 */
const missing = createUser('Dan Ek', { avatarUrl: 'http://localhost:1/missing.png' })
const invited = createUser('Eva Ström', { status: 'PENDING', lastActiveAt: undefined })
const long = createUser('Maximiliane von Hohenstaufen-Wittelsbach zu Oberammergau-Unterammergau')

export function AvatarRow() {
  return (
    <>
      <View style={row}>
        {[ann, bo, photo, missing, invited, createUser('')].map((user) => (
          <Avatar key={user.id} user={user} />
        ))}
        <Avatar />
      </View>
      <View style={row}>
        <Avatar user={ann} diameter={24} initialsStyle={{ fontSize: 10 }} />
        <Avatar user={photo} diameter={40} selected />
        <Avatar user={bo} diameter={64} initialsStyle={{ fontSize: 24 }} />
        <Avatar user={ann} userTasksCount={<Dot />} />
      </View>
      <View style={{ flexDirection: 'row' }}>
        {[ann, bo, photo, invited].map((user) => (
          <Avatar key={user.id} user={user} border firstChildStyle={{ marginRight: -8 }} />
        ))}
      </View>
      <Avatar user={ann} showName />
      <Avatar user={long} showName />
    </>
  )
}

/**
 * It sits in the upper right corner of what surrounds it; a radius of 4 makes the square of 8 a
 * circle.
 */
function Dot() {
  const place = { position: 'absolute', top: 0, right: 0, width: 8, height: 8 } as const
  return <View style={{ ...place, borderRadius: 4, backgroundColor: '#E52736' }} />
}

/**
 * The first three were active when the module loaded and differ only in the status they chose. The
 * last one was active years ago.
 */
const statuses = [
  createUser('On Line'),
  createUser('A Way', { presenceStatusType: 'AWAY' }),
  createUser('Bu Sy', { presenceStatusType: 'BUSY' }),
  createUser('Off Line', { lastActiveAt: '2020-01-01T00:00:00.000Z' }),
]

export function Presence() {
  return (
    <View style={row}>
      {statuses.map((user) => (
        <Avatar key={user.id} user={user} diameter={40} />
      ))}
    </View>
  )
}
