import { PROPERTIES_USER_TYPE } from '@/config/PropertiesConstants';
import { findOptionRow, isArabic, type Option, type OptionRow, type RelativeUrl, toOption } from '../localization';
import { type District, districts, findDistrict } from './districts';
import { nationalities } from './nationalities';
import { toSitePictureUrl } from './pictureNames';
import { rewardsTestAccounts } from './rewardsAccounts';
import { DAY_MS, SeededRandom } from './seededRandom';

/**
 * A person or company with an account. The vehicles, properties and rewards back ends use `zelNextId` instead of `uid`.
 */
export interface Person {
  uid: number;
  zelNextId: number;
  username: string;
  name: string;
  mail: string;
  phone: string;
  picture: RelativeUrl | '';
  /** District of the home, office or showroom. */
  district: District;
  /** Age of the account on the start date, in days. */
  accountAgeDays: number;
  company: boolean;
  /** Industry of a company: the English name of one of the `jobRoles`. */
  industry?: string;
  /** Whether the phone number is verified. */
  verified: boolean;
  roles: readonly string[];
  /** Has a subscription that shows the CVs of job seekers. */
  hasRecruiterPlan: boolean;
  /** Role in the properties back end: one of `PROPERTIES_USER_TYPE`. */
  propertyRole: number;
  whatsApp?: string;
  birthday?: string;
  gender?: string;
  nationality?: Option;
}

/** Fake phone numbers: numbers that start with +974 0 are never assigned. */
export const phone = (index: number) => `+9740${String(5550100 + index)}`;

/** The account that developers and tests sign in with by default. */
export const demoAccount = { username: 'demo', password: 'demo1234', uid: 1001 };

/** More accounts to sign in with, all with the demo account's password. None of them has ads. */
const testAccounts: Record<string, Partial<Person>> = {
  unverified: { verified: false },
  newcomer: { verified: false, phone: '', picture: '', nationality: undefined },
  recruiter: { hasRecruiterPlan: true },
  admin: { roles: ['authenticated user', 'administrator'], propertyRole: PROPERTIES_USER_TYPE.ADMIN },
  agent: { propertyRole: PROPERTIES_USER_TYPE.AGENT },
  agency: { propertyRole: PROPERTIES_USER_TYPE.SUPER_USER, whatsApp: phone(99) },
  leaver: {},
  taken: {},
  ...Object.fromEntries(Object.keys(rewardsTestAccounts).map((name) => [name, {}])),
  merchant: { whatsApp: phone(98) },
  alacarte: { whatsApp: phone(97) },
  nomail: { mail: '' },
};

/** Nobody lives in industrial areas: they are replaced by the next district in the list. */
const residentialDistricts = districts.map((district, index) =>
  district.quarter === 'yards' ? districts[index + 1]! : district,
);

export const createPerson = (uid: number, username: string, details: Partial<Person> = {}): Person => ({
  accountAgeDays: 0,
  company: false,
  verified: true,
  hasRecruiterPlan: false,
  propertyRole: PROPERTIES_USER_TYPE.BASIC,
  roles: ['authenticated user'],
  uid,
  zelNextId: uid + 4000,
  username,
  name: username,
  mail: `${username}@example.com`,
  phone: '',
  picture: '',
  district: residentialDistricts[uid % residentialDistricts.length]!,
  ...details,
});

/** `face` names a profile picture. With a plain "man" or "woman" there is none, and the app shows its placeholder. */
const privatePeople: readonly [name: string, face: string, nationality: string][] = [
  ['Noor Demo', 'woman-medium', 'Qatari'],
  ['Khalid Al Kaabi', 'man-beard-medium', 'Qatari'],
  ['Fatima Hassan', 'woman-with-headscarf-medium-light', 'Sudanese'],
  ['Priya Nair', 'woman-medium', 'Indian'],
  ['محمد العبدالله', 'man-beard-medium', 'Qatari'],
  ['Daniel Reyes', 'man-medium', 'Filipino'],
  ['أم سارة', 'woman-with-headscarf-medium', 'Jordanian'],
  ['Ahmed Youssef', 'man-medium', 'Egyptian'],
  ['Maria Santos', 'woman-medium', 'Filipino'],
  ['Omar Haddad', 'man', 'Jordanian'],
  ['عبدالرحمن المري', 'man-beard-medium', 'Qatari'],
  ['Rajesh Kumar', 'man-medium-dark', 'Indian'],
  ['Sophie Turner', 'woman-red-hair-light', 'British'],
  ['Bilal Qureshi', 'man-beard-medium', 'Pakistani'],
  ['نورة السليطي', 'woman', 'Qatari'],
  ['Tariq Mansour', 'man-medium', 'Egyptian'],
  ['Joanna Cruz', 'woman-medium', 'Filipino'],
  ['حمد النعيمي', 'man-beard-medium', 'Qatari'],
  ['Hassan Ali', 'man', 'Sudanese'],
  ['Emma Clarke', 'woman-blonde-hair-light', 'British'],
  ['يوسف إبراهيم', 'man-medium', 'Egyptian'],
  ['Anil Thomas', 'man-medium-dark', 'Indian'],
  ['Layla Farouk', 'woman-curly-hair-medium', 'Egyptian'],
  ['Sami Khoury', 'man-curly-hair-medium', 'Lebanese'],
];

const AGENT_NAMES = ['Fatima Hassan', 'Daniel Reyes', 'Emma Clarke'];

const companies: readonly [name: string, logo: string, area: string, trade: string][] = [
  ['Pearl Coast Real Estate', 'spiral-shell', 'The Pearl', 'Real Estate'],
  ['Dunes Motors', 'camel', 'Ain Khaled', 'Retail'],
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

const BIRTHDAY = '1990-05-17';
const findNationality = (name: string) => toOption(findOptionRow<OptionRow>(nationalities, name));

/** The part of the mail address before the "@". */
function toMailName(name: string, uid: number) {
  if (uid === demoAccount.uid) return demoAccount.username;
  return isArabic(name) ? `user${uid}` : name.toLowerCase().replace(/[^a-z0-9]+/g, '.');
}

/** The demo user comes first. */
export function makePeople(): Person[] {
  const dice = new SeededRandom('people');
  const createSeller = (index: number, name: string, picture: string, details: Partial<Person>) => {
    const uid = demoAccount.uid + index;
    return createPerson(uid, toMailName(name, uid), {
      name,
      phone: phone(index),
      picture: picture ? toSitePictureUrl(`${picture}/1-1`) : '',
      accountAgeDays: dice.integer(60, 2900),
      birthday: uid === demoAccount.uid ? BIRTHDAY : undefined,
      ...(AGENT_NAMES.includes(name) ? { propertyRole: PROPERTIES_USER_TYPE.AGENT, whatsApp: phone(300 + index) } : {}),
      ...details,
    });
  };
  return [
    ...privatePeople.map(([name, face, nationality], index) => {
      const hasPicture = face !== 'man' && face !== 'woman';
      return createSeller(index, name, hasPicture ? `face-${face}` : '', {
        gender: face.startsWith('woman') ? 'female' : 'male',
        nationality: findNationality(nationality),
        ...(isArabic(name) ? { username: name } : {}),
      });
    }),
    ...companies.map(([name, logo, area, industry], index) =>
      createSeller(privatePeople.length + index, name, `logo-${logo}`, {
        company: true,
        industry,
        district: findDistrict(area),
      }),
    ),
  ];
}

export const makeTestAccounts = (): Person[] =>
  Object.entries(testAccounts).map(([username, details], index) =>
    createPerson(1101 + index, username, {
      birthday: BIRTHDAY,
      gender: 'male',
      nationality: findNationality('Qatari'),
      name: `${username[0]?.toUpperCase()}${username.slice(1)} Demo`,
      phone: phone(100 + index),
      picture: toSitePictureUrl('face-man-medium/1-1'),
      accountAgeDays: 400,
      ...details,
    }),
  );

/** When the account was created. Has to be the same day as `DemoRandom.ago(accountAgeDays)`, which ads show. */
export function getSignUpDate({ start }: { start: Date }, { accountAgeDays }: Person) {
  const startDay = Math.floor(start.getTime() / DAY_MS);
  const noonOfPreviousDay = startDay - 0.5;
  return new Date((noonOfPreviousDay - accountAgeDays) * DAY_MS).toISOString();
}

const { AGENT, SUPER_USER } = PROPERTIES_USER_TYPE;
export const isAgencyMember = ({ propertyRole }: Person) => propertyRole === AGENT || propertyRole === SUPER_USER;

/** The head of the agency can manage the properties of all its agents. */
export const canManageAdsOf = (person: Person | undefined, owner: Person) =>
  person === owner || (person?.propertyRole === SUPER_USER && isAgencyMember(owner));
