import { PROPERTIES_USER_TYPE } from '@/config/PropertiesConstants';
import { type Address, type Option, option } from '../words';
import { Dice } from './dice';
import { address } from './gallery';
import { nationalities } from './nationalities';
import { rewardsAccounts } from './rewardsAccounts';

/** Someone with an account. The vehicles, properties and rewards back ends know the same person under `nextId`. */
export interface Person {
  uid: number;
  nextId: number;
  username: string;
  name: string;
  mail: string;
  phone: string;
  picture: Address | '';
  /** Days before the start day on which the account was made. */
  memberFor: number;
  company: boolean;
  arabic: boolean;
  /** Whether the phone number is proven. */
  verified: boolean;
  roles: readonly string[];
  /** Pays to see the CVs of job seekers. */
  hires: boolean;
  /** As whom the person offers properties: one of `PROPERTIES_USER_TYPE`. */
  propertyUser: number;
  whatsApp?: string;
  birthday?: string;
  gender?: string;
  nationality?: Option;
}

/** Numbers of a range that nobody holds: +974 0… is never given to a subscriber. */
const phone = (index: number) => `+9740${String(5550100 + index)}`;

/** The account to try the app with. It exists in this local back end alone. */
export const demo = { username: 'demo', password: 'demo1234', uid: 1001 };

/** More accounts to sign in with, under the same password. They sell nothing, so that no ad depends on them. */
const accounts: Record<string, Partial<Person>> = {
  unverified: { verified: false },
  newcomer: { verified: false, phone: '', picture: '', nationality: undefined },
  recruiter: { hires: true },
  admin: { roles: ['authenticated user', 'administrator'], propertyUser: PROPERTIES_USER_TYPE.ADMIN },
  agent: { propertyUser: PROPERTIES_USER_TYPE.AGENT },
  agency: { propertyUser: PROPERTIES_USER_TYPE.SUPER_USER, whatsApp: phone(99) },
  leaver: {},
  taken: {},
  ...Object.fromEntries(Object.keys(rewardsAccounts).map((name) => [name, {}])),
  nomail: { mail: '' },
};

/** What nobody has said anything else about. */
const usual = {
  memberFor: 0,
  company: false,
  arabic: false,
  verified: true,
  hires: false,
  propertyUser: PROPERTIES_USER_TYPE.BASIC,
  roles: ['authenticated user'],
};

export const newPerson = (uid: number, username: string, more: Partial<Person> = {}): Person => ({
  ...usual,
  uid,
  nextId: uid + 4000,
  username,
  name: username,
  mail: `${username}@example.com`,
  phone: '',
  picture: '',
  ...more,
});

/** The face is the name of a picture; who has none shows the app's own placeholder. */
const people: readonly [name: string, face: string, arabic?: boolean][] = [
  ['Noor Demo', 'woman-medium'],
  ['Khalid Al Kaabi', 'man-beard-medium'],
  ['Fatima Hassan', 'woman-with-headscarf-medium-light'],
  ['Priya Nair', 'woman-medium'],
  ['محمد العبدالله', 'man-beard-medium', true],
  ['Daniel Reyes', 'man-medium'],
  ['أم سارة', 'woman-with-headscarf-medium', true],
  ['Ahmed Youssef', 'man-medium'],
  ['Maria Santos', 'woman-medium'],
  ['Omar Haddad', ''],
  ['عبدالرحمن المري', 'man-beard-medium', true],
  ['Rajesh Kumar', 'man-medium-dark'],
  ['Sophie Turner', 'woman-red-hair-light'],
  ['Bilal Qureshi', 'man-beard-medium'],
  ['نورة السليطي', '', true],
  ['Tariq Mansour', 'man-medium'],
  ['Joanna Cruz', 'woman-medium'],
  ['حمد النعيمي', 'man-beard-medium', true],
  ['Hassan Ali', ''],
  ['Emma Clarke', 'woman-blonde-hair-light'],
  ['يوسف إبراهيم', 'man-medium', true],
  ['Anil Thomas', 'man-medium-dark'],
  ['Layla Farouk', 'woman-curly-hair-medium'],
  ['Sami Khoury', 'man-curly-hair-medium'],
];

/** Who works for the property company of `agency`. */
const agents = ['Fatima Hassan', 'Daniel Reyes', 'Emma Clarke'];

const companies: readonly [name: string, logo: string][] = [
  ['Pearl Coast Real Estate', 'spiral-shell'],
  ['Dunes Motors', 'two-hump-camel'],
  ['Corniche Homes', 'palm-tree'],
  ['Al Safwa Auto Gallery', 'key'],
  ['Blue Dhow Properties', 'sailboat'],
  ['Falcon Cars Centre', 'eagle'],
  ['Oryx Facility Services', 'broom'],
  ['Souq Street Electronics', 'light-bulb'],
  ['Desert Rose Interiors', 'rose'],
  ['North Gate Trading', 'compass'],
  ['Marhaba Careers', 'handshake'],
  ['Seven Palms Properties', 'sun'],
  ['Lusail Motors', 'racing-car'],
  ['West Gate Cars', 'compass'],
  ['Two Wheels Doha', 'motorcycle'],
  ['Blue Marina Boats', 'anchor'],
  ['Heavy Yard Trading', 'tractor'],
];

const profile = { birthday: '1990-05-17', gender: 'female', nationality: option(nationalities[0]!) };

const slug = (text: string) => text.toLowerCase().replace(/[^a-z0-9]+/g, '.');

export function makePeople(): Person[] {
  const dice = new Dice('people');
  const one = (name: string, index: number, picture: string, company: boolean, arabic: boolean) =>
    newPerson(demo.uid + index, index === 0 ? demo.username : arabic ? `user${index + 1001}` : slug(name), {
      name,
      phone: phone(index),
      picture: picture ? address(`${picture}/1-1`) : '',
      memberFor: dice.whole(60, 2900),
      company,
      arabic,
      ...(index === 0 ? profile : {}),
      ...(agents.includes(name) ? { propertyUser: PROPERTIES_USER_TYPE.AGENT, whatsApp: phone(index) } : {}),
    });
  return [
    ...people.map(([name, face, arabic = false], index) => one(name, index, face && `face-${face}`, false, arabic)),
    ...companies.map(([name, logo], index) => one(name, people.length + index, `logo-${logo}`, true, false)),
  ];
}

export const makeAccounts = (): Person[] =>
  Object.entries(accounts).map(([username, more], index) =>
    newPerson(1101 + index, username, {
      ...profile,
      name: `${username[0]?.toUpperCase()}${username.slice(1)} Demo`,
      phone: phone(100 + index),
      picture: address('face-man-medium/1-1'),
      memberFor: 400,
      ...more,
    }),
  );

const { AGENT, SUPER_USER } = PROPERTIES_USER_TYPE;
export const worksForAgency = ({ propertyUser }: Person) => propertyUser === AGENT || propertyUser === SUPER_USER;

/** Who leads the agency looks after the homes of all its agents. */
export const looksAfter = (person: Person | undefined, owner: Person) =>
  person === owner || (person?.propertyUser === SUPER_USER && worksForAgency(owner));
