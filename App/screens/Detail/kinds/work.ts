import type { AdPageModel, Contact, Viewing } from '@/components/adDetail/AdPageModel';
import { analyticsOf, filled, numbersOf, pointOf, siteSeller } from '@/components/adDetail/pageParts';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { TextKey } from '@/i18n/texts';
import { t } from '@/i18n/translate';
import type { SiteAdDetail } from '@/services/records/adDetails';
import type { Id } from '@/services/records/readers';
import type { DetailTableRow } from '@/services/records/siteAds';
import { siteBase } from './site';

/** A row for each of the ad's own fields that the table names and the ad has. */
const rowsOf = (fields: readonly (readonly [TextKey, Id | undefined])[]): readonly DetailTableRow[] =>
  filled(fields.map(([label, value], id) => ({ id, label: t(label), value })));

interface Kind {
  category: string;
  categoryId: number;
  subCategory?: string;
  subCategoryId?: Id;
  /** A logo or a portrait. */
  picture?: string;
}

/** What jobs and those who look for one have in common. */
function workBase(ad: SiteAdDetail, viewing: Viewing, { picture = '', ...kind }: Kind) {
  return {
    ...siteBase(ad, viewing),
    ...kind,
    subCategory: kind.subCategory ?? '',
    subCategoryId: Number(kind.subCategoryId) || undefined,
    pictures: [picture],
    originals: picture ? [picture] : [],
    isWholePicture: true,
    isUnpublished: ad.pay_to_publish,
    employmentType: ad.employment_type,
    analytics: analyticsOf({ id: ad.id, ...kind }, viewing),
  };
}

export function jobPage(ad: SiteAdDetail, viewing: Viewing): AdPageModel {
  const category = t('common:job');
  const employer = typeof ad.poster === 'string' ? ad.poster : ad.poster?.name;
  const place = ad.employer_location ?? '';
  return {
    ...workBase(ad, viewing, {
      category,
      categoryId: CATEGORIES_IDS.Jobs,
      subCategory: ad.role,
      subCategoryId: ad.role_id,
      picture: ad.company_logo?.url,
    }),
    place: {
      name: place,
      coordinates: pointOf(ad.employer_map_location),
      details: [{ field: 'location', value: place }],
    },
    sections: [
      { part: 'text', title: 'detailedScreen:description', html: ad.content ?? '' },
      {
        part: 'rows',
        title: category,
        rows: rowsOf([
          ['adForm:jobRole', ad.role],
          ['adForm:position', ad.position],
          ['adForm:employmentType', ad.employment_type],
          ['adForm:jobLevel', ad.job_level],
          ['adForm:language', ad.language],
          ['adForm:yearsOfExperience', ad.years_of_experience],
          ['adForm:SalaryRange', ad.salary_range],
          ['adForm:gender', ad.gender],
          ['adForm:applicationLocation', typeof ad.location === 'string' ? ad.location : undefined],
        ]),
      },
      { part: 'text', title: 'detailedScreen:desiredSkills', html: ad.desired_skills ?? '' },
      {
        part: 'rows',
        title: t('detailedScreen:employerDetail'),
        rows: rowsOf([
          ['adForm:employerType', ad.employer_type],
          ['adForm:employerName', ad.company_name || employer],
          ['adForm:employerSize', ad.employer_size],
          ['adForm:employerIndustry', ad.employer_industry],
        ]),
      },
    ],
    seller: { ...siteSeller(ad.user), username: ad.user?.name ?? '' },
    owner: { name: ad.user?.name, picture: ad.user?.picture },
    contacts: waysToApply(ad),
  };
}

/** By mail, on the ad's own page, or both, as the employer wishes; on the page where no wish is known. */
function waysToApply({ email_address, application_url, url = '' }: SiteAdDetail): readonly Contact[] {
  const ways: Contact[] = [];
  if (email_address) ways.push({ medium: 'email', to: [email_address] });
  if (application_url || (!email_address && url)) ways.push({ medium: 'apply', to: numbersOf(url) });
  return ways;
}

export function jobSeekerPage(ad: SiteAdDetail, viewing: Viewing): AdPageModel {
  const category = t('common:jobseeker');
  const seller = siteSeller(ad.poster);
  const numbers = numbersOf(ad.phone || seller.phone);
  const showsCV = viewing.mayReadCVs || viewing.isOwn || viewing.isPreview;
  const rows = rowsOf([
    ['adForm:jobCategory', ad.job_category],
    ['adForm:employmentType', ad.employment_type],
    ['adForm:jobLevel', ad.job_level],
    ['adForm:position', ad.position],
    ['adForm:yearsOfExperience', ad.years_of_experience],
    ['adForm:gender', ad.jobseeker_gender],
    ['adForm:nationality', ad.jobseeker_nationality],
    ['adForm:language', ad.language],
    ['adForm:location', ad.jobseeker_location],
  ]);
  const cv = { id: 'cv', label: t('adForm:cv'), field: 'cv', value: ad.cv?.split('/').at(-1), link: ad.cv };
  return {
    ...workBase(ad, viewing, {
      category,
      categoryId: CATEGORIES_IDS.JobSeeker,
      subCategory: ad.job_category,
      subCategoryId: ad.job_category_id,
      picture: ad.jobseeker_photo?.url,
    }),
    sections: [
      { part: 'text', title: 'detailedScreen:professionalProfile', html: ad.content ?? '' },
      { part: 'rows', title: category, rows: showsCV ? [...rows, ...filled([cv])] : rows },
    ],
    seller,
    owner: seller,
    contacts: [
      { medium: 'sms', to: numbers },
      { medium: 'call', to: numbers },
      { medium: 'email', label: 'adForm:email', to: numbersOf(ad.email_address) },
    ],
  };
}
