import { Words } from '../words';
import { jobRoles } from './categories';
import type { Item } from './item';
import type { Person } from './people';
import type { Place } from './places';

export const locationOf = (place: Place) =>
  new Words(`${place.area[1]}, ${place.city[1]}`, `${place.area[2]}، ${place.city[2]}`);

export const isRecruiter = ({ trade }: Person) => trade === 'Human Resources';

function employerOf(person: Person, role: number) {
  if (!person.company) return { employer_type: '114466', employer_size: 1, industry: role };
  return {
    employer_type: isRecruiter(person) ? '114471' : '114461',
    employer_size: 1 + (person.uid % 3),
    industry: jobRoles.find(([, name]) => name === person.trade)?.[0] ?? role,
  };
}

/** The same ad, posted by that person, who is the same in all ads. */
export function givenTo(item: Item, person: Person): Item {
  const { uid, name, picture, gender = '', nationality, place } = person;
  const { choices } = item.hidden;
  const given = (more: Record<string, number | string>) => ({
    ...item,
    user_id: uid,
    poster: name,
    location: locationOf(place),
    hidden: { ...item.hidden, place, choices: { ...choices, ...more } },
  });
  const photo = { id: 1, url: picture };
  if (item.type === 'classified') return given({});
  if (item.type === 'job') return { ...given(employerOf(person, item.subcategory_id)), company_logo: photo };
  return { ...given({ gender, nationality: nationality?.id ?? '' }), username: name, jobseeker_photo: photo };
}
