import { CountryModal, idsIn, LocationModal } from '@/components/adForms/locationFields';
import { entriesOf, isPicked, type PickedOption } from '@/components/formPages/formSpec';
import { optionName } from '@/components/optionName';
import { COMMA_SEPARATED_FIELDS } from '@/config/AdFormConstants';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { ID_TO_BOOLEAN_CONVERSION_FIELDS, ZELNP_PROPERTIES_IDS } from '@/config/PropertiesConstants';
import {
  MUST_SET_ADDITIONAL_FIELD_KEYS,
  MUST_SET_BASIC_FIELD_KEYS,
  MUST_SET_SELLER_FIELD_KEYS,
} from '@/config/VehiclesConstants';
import { isRecord } from '@/services/params';
import type { CategoryNode } from '@/services/records/categories';
import { removeComma } from '@/services/sharedHelpers';
import { parseArabic } from '@/utils/ValueHelpers';
import type { AdFormValues, AdPostingPayload, FormDetailValue } from './adContexts';
import type { AdKind } from './adKind';

const MUST_SET: readonly string[] = [
  ...MUST_SET_BASIC_FIELD_KEYS,
  ...MUST_SET_ADDITIONAL_FIELD_KEYS,
  ...MUST_SET_SELLER_FIELD_KEYS,
];

/** The values without the empty ones; what a car's back end must hear of goes along as null. */
export const dropEmptyValues = (values: AdFormValues): AdFormValues =>
  Object.fromEntries(
    Object.entries(values).flatMap(([name, value]): [string, AdFormValues[string]][] => {
      if (value || value === false) return [[name, value]];
      return MUST_SET.includes(name) ? [[name, null]] : [];
    }),
  );

export const isDetail = (value: unknown): value is FormDetailValue => isRecord(value) && isRecord(value.dataObj);

const withoutCommas = (value: unknown) => removeComma(parseArabic(value)) ?? '';

function convert(name: string, value: AdFormValues[string]): unknown {
  if (isDetail(value)) return value.dataObj.value || (name === 'engineSize' ? null : '');
  if (!isPicked(value)) return name === 'body' || name === 'description' ? String(value ?? '').trim() : value;
  const ids = value.isConversion ? value.dataArray.map(({ id }) => id) : value.dataArray;
  if (ID_TO_BOOLEAN_CONVERSION_FIELDS.includes(name)) return Boolean(Number(ids[0]));
  return value.isMulti ? ids : ids[0];
}

const isPlace = (name: string) => [LocationModal.LOCATION, 'employer_location_tid', CountryModal.CITY].includes(name);

const isProperty = (categoryId: unknown) => ZELNP_PROPERTIES_IDS.includes(Number(categoryId));

/** A property's place says in its id where it is; an international one is a city. */
function propertyPlace({ id, coordinates }: PickedOption, categoryId: unknown) {
  const [longitude, latitude] = [coordinates?.at(0), coordinates?.at(-1)].map(Number);
  if (Number(categoryId) === CATEGORIES_IDS.InternationalProperties) return { latitude, longitude, cityId: id };
  const { areaId, zoneId, cityId } = idsIn(String(id));
  return { latitude, longitude, areaId, zoneId, cityId };
}

const sitePlace = ({ value, coordinates }: PickedOption, isJob: boolean) => ({
  [isJob ? 'employer_location' : 'map_location_name']: value,
  lat: coordinates?.at(-1) && Number(coordinates.at(-1)),
  longt: coordinates?.at(0) && Number(coordinates.at(0)),
});

const capitalised = (value: unknown) => {
  const text = String(value);
  return text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();
};

/** Turns what was filled in into what the ad's back end takes. */
export function buildPostData(
  values: AdFormValues,
  kind: AdKind,
  categories: readonly Pick<CategoryNode, 'id' | 'name' | 'translation'>[],
): AdPostingPayload {
  const forProperties = isProperty(values.categoryId);
  const given = forProperties ? values : dropEmptyValues(values);
  const payload: AdPostingPayload = {};
  for (const [name, value] of Object.entries(given)) {
    payload[name] = convert(name, value);
    const entries = isPicked(value) ? entriesOf(value) : [];
    for (const { dependent } of entries) if (dependent) payload[dependent.name] = withoutCommas(dependent.value);
    const [place] = entries;
    if (!place || !isPlace(name)) continue;
    Object.assign(payload, forProperties ? propertyPlace(place, values.categoryId) : sitePlace(place, kind.isJob));
    if (forProperties) delete payload.location;
  }
  for (const name of COMMA_SEPARATED_FIELDS) if (payload[name]) payload[name] = withoutCommas(payload[name]);

  return forProperties ? forPropertiesBackEnd(payload, kind) : forOthers(payload, kind, categories);
}

function forPropertiesBackEnd(
  { subcategoryId: _, ...payload }: AdPostingPayload,
  { subCategoryId, editAdId }: AdKind,
): AdPostingPayload {
  const { addFeatures } = payload;
  return {
    ...payload,
    propertyTypeId: subCategoryId.at(-1),
    categoryId: subCategoryId[0],
    ...(editAdId && Array.isArray(addFeatures)
      ? { addFeatures: addFeatures.map((feature) => Object(feature).id) }
      : {}),
  };
}

function forOthers(
  payload: AdPostingPayload,
  { isDraft, isJob, isJobSeeker, subCategoryId, subCategoryName }: AdKind,
  categories: Parameters<typeof buildPostData>[2],
): AdPostingPayload {
  const { nid, is_draft, email, gender, jobseeker_gender, ...others } = payload;
  const fromDraft = isDraft && !payload.draft_nid;
  const category = categories.find(({ id }) => String(id) === String(payload.categoryId));
  return {
    ...others,
    ...(fromDraft
      ? { draft_nid: nid, from_draft: '1' }
      : { ...(nid ? { nid } : {}), ...(is_draft ? { is_draft } : {}) }),
    ...(email ? { [isJob ? 'email_address' : 'email']: email } : {}),
    ...(gender ? { gender: capitalised(gender) } : {}),
    ...(jobseeker_gender ? { jobseeker_gender: gender ? jobseeker_gender : capitalised(jobseeker_gender) } : {}),
    categoryName: category && optionName(category),
    subCategoryName: subCategoryName.at(-1),
    subcategoryId: subCategoryId.at(-1),
    isJob,
    isJobSeeker,
  };
}
