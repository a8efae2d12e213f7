import type { UserProfileDetail } from '../../src/records/personal/userProfile.ts'
import type { World } from '../core.ts'
import { SAMPLE_PASSWORD, users, type SampleUser } from '../users.ts'

/** What the service keeps of a staff member beside the work. */
interface Personal {
  password: string
  avatar: string
  sign: string
  faceAuthStatus: '0' | '1'
  /** The address of the recording by which the voice is known. */
  voiceprint: string
  idcardPhotoFront: string
  idcardPhotoBack: string
  personalIntro: string
  details: UserProfileDetail[]
}

const SKILLS: UserProfileDetail[] = [
  { userProfileDetailId: '901', type: '10', name: '压疮护理', content: '3' },
  {
    userProfileDetailId: '902',
    type: '20',
    name: '静安区第二养老院',
    content: '失能老人日常照护',
    startTime: '2019-03',
    endTime: '2023-06',
  },
]

/** `world.use(people)`: everybody's personal centre, by user id. */
export const people = (_world: World) => {
  const known = new Map<string, Personal>()
  return ({ uid, certified }: SampleUser): Personal => {
    const person = known.get(uid) ?? {
      password: SAMPLE_PASSWORD,
      avatar: '',
      sign: '',
      faceAuthStatus: certified ? '1' : '0',
      voiceprint: certified ? 'sample' : '',
      idcardPhotoFront: certified ? '/static/img/idCardFront.svg' : '',
      idcardPhotoBack: certified ? '/static/img/idCardBack.svg' : '',
      personalIntro: certified ? '从事居家护理八年，擅长失能老人照护。' : '',
      details: certified ? SKILLS.map((detail) => ({ ...detail })) : [],
    }
    known.set(uid, person)
    return person
  }
}

/** Two accounts share the first one's phone number. */
export const phoneOf = ({ phone }: SampleUser) => (phone === '13800000019' ? '13800000018' : phone)

export const accountsOf = (phone: string) => users.filter((user) => phoneOf(user) === phone)
