import { jobRoles } from './categories';
import { toLocationText } from './districts';
import type { Person } from './people';
import type { StoredSiteAd } from './siteAd';

export const isRecruitmentAgency = ({ industry }: Person) => industry === 'Human Resources';

/** Ids of the options for the type of an employer. */
export const EMPLOYER_TYPE = { COMPANY: '114461', PRIVATE_PERSON: '114466', RECRUITMENT_AGENCY: '114471' } as const;

const SMALLEST_SIZE = 1;

/** Ids of the employer's type, size and industry. Industries are job roles: without his own, he gets the job's. */
function getEmployerChoices(employer: Person, jobRoleId: number) {
  const roles = jobRoles.map(([role]) => role);
  const [industry] = roles.find(([, name]) => name === employer.industry) ?? [jobRoleId];
  if (!employer.company) return { employer_type: EMPLOYER_TYPE.PRIVATE_PERSON, employer_size: SMALLEST_SIZE, industry };
  return {
    employer_type: isRecruitmentAgency(employer) ? EMPLOYER_TYPE.RECRUITMENT_AGENCY : EMPLOYER_TYPE.COMPANY,
    // There are three sizes.
    employer_size: SMALLEST_SIZE + (employer.uid % 3),
    industry,
  };
}

/** Returns a copy of the ad with this owner. Jobs and job seekers also get his picture and personal details. */
export function assignToOwner(ad: StoredSiteAd, owner: Person): StoredSiteAd {
  const { uid, name, picture, gender = '', nationality, district } = owner;
  const withOwner = (ownerChoices: Record<string, number | string>) => ({
    ...ad,
    user_id: uid,
    poster: name,
    location: toLocationText(district),
    internal: { ...ad.internal, district, choices: { ...ad.internal.choices, ...ownerChoices } },
  });
  const photo = { id: 1, url: picture };
  switch (ad.type) {
    case 'classified':
      return withOwner({});
    case 'job':
      return { ...withOwner(getEmployerChoices(owner, ad.subcategory_id)), company_logo: photo };
    case 'jobseeker':
      return { ...withOwner({ gender, nationality: nationality?.id ?? '' }), username: name, jobseeker_photo: photo };
  }
}
