import { jobRoles } from './categories';
import { type Item, locationOf } from './item';
import type { Person } from './people';

/** What a company does, by its name: one of the roles that jobs have. */
const trades: readonly (readonly [name: RegExp, role: string])[] = [
  [/Estate|Homes|Properties/, 'Real Estate'],
  [/Careers/, 'Human Resources'],
  [/Services/, 'Housekeeping'],
  [/Interiors/, 'Design & Creative'],
  [/./, 'Retail'],
];

export const isRecruiter = ({ name }: Person) => name === 'Marhaba Careers';

function employer(person: Person, role: number) {
  if (!person.company) return { employer_type: '114466', employer_size: 1, industry: role };
  const trade = trades.find(([names]) => names.test(person.name))?.[1];
  return {
    employer_type: isRecruiter(person) ? '114471' : '114461',
    employer_size: 1 + (person.uid % 3),
    industry: jobRoles.find(([, name]) => name === trade)?.[0] ?? role,
  };
}

/** The same ad with that person behind it, who is the same in all ads. */
export function givenTo(item: Item, person: Person): Item {
  const { uid, name, picture, gender = '', nationality, place } = person;
  const { hidden } = item;
  const own = { ...item, user_id: uid, poster: name };
  const photo = { id: 1, url: picture };
  if (item.type === 'job') {
    const choices = { ...hidden.choices, ...employer(person, item.subcategory_id) };
    return { ...own, hidden: { ...hidden, choices }, company_logo: photo };
  }
  if (item.type === 'classified') return own;
  const choices = { ...hidden.choices, gender, nationality: nationality?.id ?? '' };
  return {
    ...own,
    hidden: { ...hidden, choices, place },
    location: locationOf(place),
    username: name,
    jobseeker_photo: photo,
  };
}
