import { PROPERTIES_USER_TYPE } from '@/config/PropertiesConstants';
import { type Address, type Option, option } from '../words';
import { Dice } from './dice';
import { address } from './gallery';
import { nationalities } from './nationalities';
import { type Place, placeNamed, places } from './places';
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
  /** Where the person lives, or the company has its showroom or office. */
  place: Place;
  /** Days before the start day on which the account was made. */
  memberFor: number;
  company: boolean;
  /** What a company does, by the English name of one of the job roles. */
  trade?: string;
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
export const phone = (index: number) => `+9740${String(5550100 + index)}`;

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

/** The districts where people live: a neighbour stands in for the one with warehouses. */
const homes = places.map((place, index) => (place.quarter === 'yards' ? places[index + 1]! : place));

export const newPerson = (uid: number, username: string, more: Partial<Person> = {}): Person => ({
  ...usual,
  uid,
  nextId: uid + 4000,
  username,
  name: username,
  mail: `${username}@example.com`,
  phone: '',
  picture: '',
  place: homes[uid % homes.length]!,
  ...more,
});

/** The face is the name of a picture; who is just a man or a woman shows the app's own placeholder. */
const people: readonly [name: string, face: string, nationality: string, arabic?: boolean][] = [
  ['Noor Demo', 'woman-medium', 'Qatari'],
  ['Khalid Al Kaabi', 'man-beard-medium', 'Qatari'],
  ['Fatima Hassan', 'woman-with-headscarf-medium-light', 'Sudanese'],
  ['Priya Nair', 'woman-medium', 'Indian'],
  ['محمد العبدالله', 'man-beard-medium', 'Qatari', true],
  ['Daniel Reyes', 'man-medium', 'Filipino'],
  ['أم سارة', 'woman-with-headscarf-medium', 'Jordanian', true],
  ['Ahmed Youssef', 'man-medium', 'Egyptian'],
  ['Maria Santos', 'woman-medium', 'Filipino'],
  ['Omar Haddad', 'man', 'Jordanian'],
  ['عبدالرحمن المري', 'man-beard-medium', 'Qatari', true],
  ['Rajesh Kumar', 'man-medium-dark', 'Indian'],
  ['Sophie Turner', 'woman-red-hair-light', 'British'],
  ['Bilal Qureshi', 'man-beard-medium', 'Pakistani'],
  ['نورة السليطي', 'woman', 'Qatari', true],
  ['Tariq Mansour', 'man-medium', 'Egyptian'],
  ['Joanna Cruz', 'woman-medium', 'Filipino'],
  ['حمد النعيمي', 'man-beard-medium', 'Qatari', true],
  ['Hassan Ali', 'man', 'Sudanese'],
  ['Emma Clarke', 'woman-blonde-hair-light', 'British'],
  ['يوسف إبراهيم', 'man-medium', 'Egyptian', true],
  ['Anil Thomas', 'man-medium-dark', 'Indian'],
  ['Layla Farouk', 'woman-curly-hair-medium', 'Egyptian'],
  ['Sami Khoury', 'man-curly-hair-medium', 'Lebanese'],
];

/** Who works for the property company of `agency`. */
const agents = ['Fatima Hassan', 'Daniel Reyes', 'Emma Clarke'];

const companies: readonly [name: string, logo: string, area: string, trade: string][] = [
  ['Pearl Coast Real Estate', 'spiral-shell', 'The Pearl', 'Real Estate'],
  ['Dunes Motors', 'two-hump-camel', 'Ain Khaled', 'Retail'],
  ['Corniche Homes', 'palm-tree', 'West Bay', 'Real Estate'],
  ['Al Safwa Auto Gallery', 'key', 'Abu Hamour', 'Retail'],
  ['Blue Dhow Properties', 'sailboat', 'Marina District', 'Real Estate'],
  ['Falcon Cars Centre', 'eagle', 'Industrial Area', 'Retail'],
  ['Oryx Facility Services', 'broom', 'Old Airport', 'Housekeeping'],
  ['Souq Street Electronics', 'light-bulb', 'Msheireb', 'Retail'],
  ['Desert Rose Interiors', 'rose', 'Al Sadd', 'Design & Creative'],
  ['North Gate Trading', 'compass', 'Najma', 'Retail'],
  ['Marhaba Careers', 'handshake', 'Bin Mahmoud', 'Human Resources'],
  ['Seven Palms Properties', 'sun', 'Al Waab', 'Real Estate'],
  ['Lusail Motors', 'racing-car', 'Fox Hills', 'Retail'],
  ['West Gate Cars', 'compass', 'Muaither', 'Retail'],
  ['Two Wheels Doha', 'motorcycle', 'Al Mansoura', 'Retail'],
  ['Blue Marina Boats', 'anchor', 'Al Wakrah Centre', 'Retail'],
  ['Heavy Yard Trading', 'tractor', 'Industrial Area', 'Retail'],
];

const birthday = '1990-05-17';
const nationalityOf = (name: string) => option(nationalities.find(([, en]) => en === name)!);

const slug = (text: string) => text.toLowerCase().replace(/[^a-z0-9]+/g, '.');

export function makePeople(): Person[] {
  const dice = new Dice('people');
  const one = (name: string, index: number, picture: string, more: Partial<Person>) =>
    newPerson(demo.uid + index, index === 0 ? demo.username : more.arabic ? `user${index + 1001}` : slug(name), {
      name,
      phone: phone(index),
      picture: picture ? address(`${picture}/1-1`) : '',
      memberFor: dice.whole(60, 2900),
      ...(index === 0 ? { birthday } : {}),
      ...(agents.includes(name) ? { propertyUser: PROPERTIES_USER_TYPE.AGENT, whatsApp: phone(index) } : {}),
      ...more,
    });
  return [
    ...people.map(([name, face, nationality, arabic = false], index) => {
      const [gender, ...look] = face.split('-');
      const person = {
        gender: gender === 'woman' ? 'female' : 'male',
        nationality: nationalityOf(nationality),
        arabic,
        ...(arabic ? { username: name } : {}),
      };
      return one(name, index, look.length ? `face-${face}` : '', person);
    }),
    ...companies.map(([name, logo, area, trade], index) =>
      one(name, people.length + index, `logo-${logo}`, { company: true, trade, place: placeNamed(area) }),
    ),
  ];
}

export const makeAccounts = (): Person[] =>
  Object.entries(accounts).map(([username, more], index) =>
    newPerson(1101 + index, username, {
      birthday,
      gender: 'male',
      nationality: nationalityOf('Qatari'),
      name: `${username[0]?.toUpperCase()}${username.slice(1)} Demo`,
      phone: phone(100 + index),
      picture: address('face-man-medium/1-1'),
      memberFor: 400,
      ...more,
    }),
  );

const day = 24 * 60 * 60 * 1000;
/** The day on which the account was made, counted as `Calendar` counts those of ads. */
export const joined = ({ start }: { start: Date }, { memberFor }: Person) =>
  new Date((Math.floor(start.getTime() / day) - memberFor - 0.5) * day).toISOString();

const { AGENT, SUPER_USER } = PROPERTIES_USER_TYPE;
export const worksForAgency = ({ propertyUser }: Person) => propertyUser === AGENT || propertyUser === SUPER_USER;

/** Who leads the agency looks after the homes of all its agents. */
export const looksAfter = (person: Person | undefined, owner: Person) =>
  person === owner || (person?.propertyUser === SUPER_USER && worksForAgency(owner));
