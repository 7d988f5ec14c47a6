import { jobRoles } from './categories';
import { toLocationText } from './districts';
import type { Person } from './people';
import type { StoredSiteAd } from './siteAd';

export const isRecruitmentAgency = ({ industry }: Person) => industry === 'Human Resources';

function getEmployerChoices(person: Person, role: number) {
  if (!person.company) return { employer_type: '114466', employer_size: 1, industry: role };
  return {
    employer_type: isRecruitmentAgency(person) ? '114471' : '114461',
    employer_size: 1 + (person.uid % 3),
    industry: jobRoles.find(([[, name]]) => name === person.industry)?.[0][0] ?? role,
  };
}

export function assignToOwner(ad: StoredSiteAd, person: Person): StoredSiteAd {
  const { uid, name, picture, gender = '', nationality, district } = person;
  const { choices } = ad.internal;
  const withOwner = (ownerChoices: Record<string, number | string>) => ({
    ...ad,
    user_id: uid,
    poster: name,
    location: toLocationText(district),
    internal: { ...ad.internal, district, choices: { ...choices, ...ownerChoices } },
  });
  const photo = { id: 1, url: picture };
  if (ad.type === 'classified') return withOwner({});
  if (ad.type === 'job') return { ...withOwner(getEmployerChoices(person, ad.subcategory_id)), company_logo: photo };
  return { ...withOwner({ gender, nationality: nationality?.id ?? '' }), username: name, jobseeker_photo: photo };
}
