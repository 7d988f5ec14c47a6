import { entriesOf, isPicked, type PickedOption } from '@/components/formPages/formSpec';
import { optionName } from '@/components/optionName';
import { HIDE_DETAIL_VALUES } from '@/config/AdFormConstants';
import { PROPERTIES_KEY_NAME_TO_LABEL, ZELNP_PROPERTIES_IDS } from '@/config/PropertiesConstants';
import { t } from '@/i18n/translate';
import { PROPERTIES_PREVIEW_TABLE_ORDER } from '@/services/adapters/propertyDetail';
import type { FeatureRow, PropertyDetail, SiteAdDetail, VehicleDetail } from '@/services/records/adDetails';
import type { CategoryNode } from '@/services/records/categories';
import type { FormFile } from '@/services/records/posting';
import { type Id, id, list, record, text } from '@/services/records/readers';
import type { DetailTableRow, PlacePart, SitePoster } from '@/services/records/siteAds';
import type { UserRecord } from '@/services/records/users';
import { commaSeparatedString } from '@/services/sharedHelpers';
import { lookUp } from '@/utils/ValueHelpers';
import type { AdFormValues } from './adContexts';
import type { AdKind } from './adKind';
import { dropEmptyValues, isDetail } from './postData';

// What is being written, in the shape in which the page of an ad takes it.

export type PreviewedAd = SiteAdDetail | VehicleDetail | PropertyDetail;

interface Surroundings {
  kind: AdKind;
  categories: readonly Pick<CategoryNode, 'id' | 'name' | 'translation'>[];
  /** What a price of the chosen category may be for: an hour, or a visit. */
  priceTypes: readonly { id: Id; name: string }[];
  editedAd?: Readonly<Record<string, unknown>>;
  user: UserRecord | null;
}

/** Reads the values of a form by the names of its fields. */
function reader(values: AdFormValues) {
  const picked = (name: string): readonly PickedOption[] => {
    const value = values[name];
    return isPicked(value) ? entriesOf(value) : [];
  };
  return {
    picked,
    first: (name: string) => picked(name)[0]?.value,
    all: (name: string) =>
      picked(name)
        .map(({ value }) => value)
        .join(', '),
    typed(name: string) {
      const value = values[name];
      return (text(isDetail(value) ? value.dataObj.value : value) ?? '').trim();
    },
  };
}
type Read = ReturnType<typeof reader>;

const inOrder = (rows: readonly DetailTableRow[]) => {
  const rank = ({ field = '' }: DetailTableRow) => {
    const place = PROPERTIES_PREVIEW_TABLE_ORDER.indexOf(field);
    return place < 0 ? PROPERTIES_PREVIEW_TABLE_ORDER.length : place;
  };
  return [...rows].sort((one, other) => rank(one) - rank(other));
};

const LABELS: Partial<Record<string, () => string>> = {
  kilometre: () => t('adForm:kilometers'),
  milage: () => t('adForm:mileage'),
};

/** Fields that the page shows elsewhere. */
const NO_ROWS = [...HIDE_DETAIL_VALUES, 'location', 'employer_location_tid', 'zones', 'field_cl_type'];

/** A row for each choice and each text that belongs among the details; what there may be several of are features. */
function siteDetails(values: AdFormValues) {
  const details: DetailTableRow[] = [];
  let featureArray: readonly FeatureRow[] = [];
  for (const [name, value] of Object.entries(values)) {
    if (isDetail(value)) {
      const { key, value: typed } = value.dataObj;
      details.push({ label: LABELS[name]?.() ?? key, id: name, value: typed, field: name });
    } else if (isPicked(value) && value.isConversion && !NO_ROWS.includes(name)) {
      if (value.isMulti && name !== 'language') featureArray = value.dataArray;
      else details.push(...value.dataArray.map(({ label = name, ...entry }) => ({ ...entry, label, field: name })));
    }
  }
  return { details: inOrder(details), featureArray };
}

/** "bedroomId" holds the choice of the row "bedroom". */
const rowName = (name: string) => name.replace(/Id$/, '');

function amountOf({ value, dependent }: PickedOption) {
  if (!dependent) return value;
  return `${commaSeparatedString(dependent.value ?? '')} ${dependent.suffix ?? ''}`;
}

function propertyDetails(values: AdFormValues): DetailTableRow[] {
  const rows = Object.entries(values).flatMap(([name, value]): DetailTableRow[] => {
    const field = rowName(name);
    const label = lookUp(PROPERTIES_KEY_NAME_TO_LABEL, field);
    if (!label) return [];
    const shown = isPicked(value)
      ? entriesOf(value).map(amountOf).join(', ')
      : text(isDetail(value) ? value.dataObj.value : value);
    return [{ label, field, value: shown }];
  });
  return inOrder(rows);
}

const named = list(record({ id, name: text, value: text }));

/** The features that the ad had, with the changes since. */
function propertyFeatures(values: AdFormValues, { picked }: Read, editedAd?: object): FeatureRow[] {
  const before = named(Object(editedAd).features) ?? [];
  const kept = before.length ? before.map((feature) => ({ id: feature.id, value: feature.name })) : picked('features');
  const added = named(values.addFeatures) ?? [];
  const removed = (list(id)(values.removeFeatures) ?? []).map(String);
  return [...kept, ...added].filter((feature) => !removed.includes(String(feature.id)));
}

/** "QAR / Month", out of "Per Month". */
function priceMeasure({ picked, typed }: Read, field: string, priceTypes: Surroundings['priceTypes']) {
  const [frequency] = picked(field);
  if (String(frequency?.id) === NOT_BY_TIME) return t('common:currency');
  const unit = frequency?.value || priceTypes.find((type) => String(type.id) === typed('price_type'))?.name || '';
  return `${t('common:currency')} ${unit}`.replace('Per', '/').trim();
}
const NOT_BY_TIME = '8555';
const ON_REQUEST = { site: '8476', properties: '4' };

const point = ({ coordinates }: PickedOption = { id: '' }) =>
  coordinates?.length ? `POINT (${coordinates[0]} ${coordinates.at(-1)})` : '';

const picturesOf = (files: unknown) =>
  (Array.isArray(files) ? files : []).map((file: FormFile, index) => ({
    id: String(file.id ?? index),
    url: file.uri || file.url || '',
    weight: '0',
  }));

const posterOf = (user: UserRecord | null): SitePoster => ({
  uid: user?.uid,
  name: user?.name,
  phone: user?.phone,
  mail: user?.mail,
  picture: user?.picture,
});

const partOf = (field: string, value: Id | undefined): PlacePart | undefined =>
  value === undefined || value === '' ? undefined : { field, value };

const capitalised = (value = '') => value.charAt(0).toUpperCase() + value.slice(1).toLowerCase();

export function buildPreviewItem(given: AdFormValues, surroundings: Surroundings): PreviewedAd {
  const { kind, categories, priceTypes, editedAd, user } = surroundings;
  const values = dropEmptyValues(given);
  const read = reader(values);
  const { typed, first } = read;
  const category = categories.find((one) => String(one.id) === String(values.categoryId));
  const isProperty = ZELNP_PROPERTIES_IDS.includes(Number(values.categoryId));
  const pictures = picturesOf(values.images);
  const ad = {
    id: id(editedAd?.id) ?? id(editedAd?.adId) ?? 0,
    draft_id: id(editedAd?.draft_id),
    url: text(editedAd?.url),
    category_id: Number(values.categoryId),
    category: category && optionName(category),
    subcategory_id: kind.subCategoryId.map(Number),
    subcategory: kind.subCategoryName,
    title: typed('title'),
    price: typed('price'),
    price_measure: priceMeasure(read, isProperty ? 'priceFrequencyId' : 'price_frequency', priceTypes),
    labels: [],
    actions: [],
  };
  if (isProperty) return { ...ad, ...propertyPart(values, read, surroundings), images: pictures };
  if (kind.zelNextCategory === 'vehicles') return { ...ad, ...carPart(values, read, surroundings), images: pictures };

  const [place] = read.picked(kind.isJob ? 'employer_location_tid' : 'location');
  const common = {
    ...ad,
    pictures,
    image_count: pictures.length,
    body: typed('description') || typed('body'),
    content: typed('body') || typed('description'),
    phone: typed('phone'),
    email_address: typed('email'),
    location: place?.value,
    map_location: point(place),
    poster: posterOf(user),
    user: posterOf(user),
  };
  if (kind.isJob || kind.isJobSeeker) return { ...common, ...workPart(read, surroundings, pictures[0]), details: [] };
  const isOnRequest = values.price_frequency === true;
  return {
    ...common,
    ...siteDetails(values),
    ad_type: first('field_cl_type'),
    zones: partOf('zones', first('zones')),
    street: partOf('street', typed('street')),
    building: partOf('building', typed('building')),
    price_visibility:
      String(read.picked('price_frequency')[0]?.id) === ON_REQUEST.site
        ? first('price_frequency')
        : isOnRequest
          ? t('common:priceOnReq')
          : undefined,
  };
}

function carPart(values: AdFormValues, read: Read, { editedAd, user }: Surroundings) {
  const { typed, first } = read;
  const model = ['makeId', 'modelId', 'trimId', 'yearId'].map(first).filter(Boolean).join(' ');
  return {
    ...siteDetails(values),
    adId: Number(editedAd?.adId ?? 0),
    zelNextCategory: 'vehicles',
    isZelNext: true,
    customTitle: model,
    description: typed('description'),
    location: { locationName: first('locationId') },
    isComputerChecked: values.isComputerChecked === true,
    warrantyExpireDate: text(values.warrantyExpireDate),
    contactMobile_1: typed('contactMobile_1'),
    contactWhatsapp_1: typed('contactWhatsapp_1'),
    user: { name: user?.name, username: typed('userName') || user?.name, mobile: user?.phone, picture: user?.picture },
  } as const;
}

function propertyPart(values: AdFormValues, read: Read, { editedAd, user }: Surroundings) {
  const { typed, first, picked } = read;
  const [place] = picked('location').length ? picked('location') : picked('cityId');
  const isAbroad = picked('cityId').length > 0;
  const name = place?.value ?? '';
  // "66 Onaiza (Doha)" begins with its zone.
  const [zone, ...area] = name.split(' ');
  const where = isAbroad
    ? { city: name, country: first('countryId') ?? '', location: [name, first('countryId')].filter(Boolean).join(', ') }
    : { zone, location: area.join(' ') };
  return {
    ...where,
    adId: Number(editedAd?.adId ?? 0),
    zelNextCategory: 'properties',
    isZelNext: true,
    body: typed('description'),
    details: propertyDetails(values),
    featureArray: propertyFeatures(values, read, editedAd),
    street: typed('street'),
    building: typed('building'),
    map_location: point(place),
    price_visibility:
      String(picked('priceFrequencyId')[0]?.id) === ON_REQUEST.properties ? t('common:priceOnReq') : undefined,
    user: { name: user?.name, mobile: user?.phone },
  } as const;
}

/** Jobs and job seekers name the same things in their own ways. */
function workPart({ first, all, typed, picked }: Read, { kind }: Surroundings, picture?: { url: string }) {
  const role = kind.subCategoryName.at(-1);
  const common = {
    role,
    employer_type: first('company_type'),
    job_level: first('job_level'),
    salary_range: first('salary_range'),
    employment_type: all('employment_type'),
  };
  if (kind.isJob)
    return {
      ...common,
      type: 'job',
      role_id: String(kind.subCategoryId.at(-1) ?? ''),
      location: first('applicant_location'),
      employer_location: first('employer_location_tid'),
      employer_map_location: point(picked('employer_location_tid')[0]),
      desired_skills: typed('desired_skills'),
      company_name: typed('company_name'),
      language: all('languages'),
      years_of_experience: first('year_of_experience'),
      position: first('job_role_position'),
      employer_size: first('company_size'),
      employer_industry: first('company_industry'),
      gender: capitalised(first('gender')),
      company_logo: picture,
    };
  return {
    ...common,
    type: 'jobseeker',
    job_category: role,
    job_category_id: String(kind.subCategoryId.at(-1) ?? ''),
    jobseeker_location: first('location'),
    jobseeker_gender: capitalised(first('gender')),
    jobseeker_nationality: first('nationality'),
    language: all('language'),
    years_of_experience: first('years_of_experience'),
    position: first('job_position'),
    jobseeker_photo: picture,
  };
}
