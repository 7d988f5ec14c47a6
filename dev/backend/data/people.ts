import { Address, type OptionRow } from '../words';
import { Dice } from './dice';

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
  birthday?: string;
  gender?: string;
  nationality?: OptionRow;
}

/** The account to try the app with. It exists in this local back end alone. */
export const demo = { username: 'demo', password: 'demo1234', uid: 1001 };

const people: readonly [name: string, arabic?: boolean][] = [
  ['Noor Demo'],
  ['Khalid Al Kaabi'],
  ['Fatima Hassan'],
  ['Priya Nair'],
  ['محمد العبدالله', true],
  ['Daniel Reyes'],
  ['أم سارة', true],
  ['Ahmed Youssef'],
  ['Maria Santos'],
  ['Omar Haddad'],
  ['عبدالرحمن المري', true],
  ['Rajesh Kumar'],
  ['Sophie Turner'],
  ['Bilal Qureshi'],
  ['نورة السليطي', true],
  ['Tariq Mansour'],
  ['Joanna Cruz'],
  ['حمد النعيمي', true],
  ['Hassan Ali'],
  ['Emma Clarke'],
  ['يوسف إبراهيم', true],
  ['Anil Thomas'],
  ['Layla Farouk'],
  ['Sami Khoury'],
];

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
];

/** Numbers of a range that nobody holds: +974 0… is never given to a subscriber. */
const phone = (index: number) => `+9740${String(5550100 + index)}`;

const slug = (text: string) => text.toLowerCase().replace(/[^a-z0-9]+/g, '.');

export function makePeople(): Person[] {
  const dice = new Dice('people');
  const one = (name: string, index: number, arabic: boolean, logo = ''): Person => {
    const username = index === 0 ? demo.username : arabic ? `user${index + 1001}` : slug(name);
    return {
      uid: demo.uid + index,
      nextId: 5001 + index,
      username,
      name,
      mail: `${username}@example.com`,
      phone: phone(index),
      picture: logo
        ? new Address(`/media/site/logo-${logo}/${index}-1.webp`)
        : dice.chance(0.8)
          ? new Address(`/media/site/face/${index}-1.webp`)
          : '',
      memberFor: dice.whole(60, 2900),
      company: logo !== '',
      arabic,
    };
  };
  return [
    ...people.map(([name, arabic = false], index) => one(name, index, arabic)),
    ...companies.map(([name, logo], index) => one(name, people.length + index, false, logo)),
  ];
}
