import { KeyMapJobFormData } from '@/components/adForms/jobForms';
import { entryOf, type Form, isShown } from '@/components/formPages/Form';
import { nameOfOption, optionsOf } from '@/components/formPages/fieldOptions';
import {
  type FormFieldSpec,
  type FormState,
  type FormValue,
  type FormValues,
  type PickedOption,
  pick,
} from '@/components/formPages/formSpec';
import { COMMA_SEPARATED_FIELDS, IFieldTypes } from '@/config/AdFormConstants';
import { ZELNP_PROPERTIES_IDS } from '@/config/PropertiesConstants';
import { t } from '@/i18n/translate';
import { isRecord } from '@/services/params';
import { filterOption } from '@/services/records/options';
import { type Id, id, list, number, record, text } from '@/services/records/readers';
import { commaSeparatedString, removeHtmlTags, removeSpaces } from '@/services/sharedHelpers';
import type { AdKind } from './adKind';

// An edited ad fills the form with what its seller once chose. A choice that is offered no more stays what it was.

type Sent = Readonly<Record<string, unknown>>;

const lower = (value: unknown) => String(value ?? '').toLowerCase();

/** The option of that id as the list has it now, else the choice as the ad tells it. */
function picked(field: FormFieldSpec, form: FormState, wanted: Id, name = ''): PickedOption {
  const option = optionsOf(field, form)?.find((one) => String(one.id) === String(wanted));
  const label = t(`formOptionList:${field.props.name}`);
  return option ? entryOf(field, option, label) : { id: wanted, value: name, label, field: field.props.name };
}

const pickAll = (field: FormFieldSpec, entries: readonly PickedOption[]) =>
  entries.length ? pick(entries, field.multiSelect) : undefined;

const isInput = ({ type }: FormFieldSpec) => type === IFieldTypes.INPUT;
const isTick = ({ type }: FormFieldSpec) => type === IFieldTypes.CHECKBOX;

function typedText(name: string, value: unknown) {
  const written = text(value) ?? '';
  return COMMA_SEPARATED_FIELDS.includes(name) ? commaSeparatedString(written) : written;
}

const detailRows = list(record({ id, field: text, value: text }));
const labelOf = ({ props }: FormFieldSpec) => props.inputField?.paperInputProps?.label ?? '';

/** Longitude, then latitude, out of "POINT (51.5 25.3)". */
const pointIn = (value: unknown) => text(value)?.match(/-?[\d.]+/g) ?? null;

/** Where a thing of the main site is, with the parts of its address that only the map screen asks for. */
function sitePlace(field: FormFieldSpec, form: FormState, ad: Sent, idKey: string, pointKey: string): FormValues {
  const locationId = id(ad[idKey]);
  if (locationId === undefined) return {};
  const name = text(ad.location) ?? text(ad.employer_location);
  const entry = { ...picked(field, form, locationId, name), coordinates: pointIn(ad[pointKey]) };
  return { [field.props.name]: pick([entry]) };
}

function siteAddress(ad: Sent, form: FormState): FormValues {
  const part = (name: string) => (isRecord(ad[name]) ? ad[name] : {});
  const zone = id(part('zones').id);
  const zones = { type: IFieldTypes.BUTTON, dataKey: 'zones', under: ['location'], props: { name: 'zones' } };
  return {
    zones: zone === undefined ? undefined : pick([picked(zones, form, zone, text(part('zones').value))]),
    street: text(part('street').value) ?? '',
    building: text(part('building').value) ?? '',
  };
}

/** The choices that a main-site ad has among its rows, whose fields hold the label of the form's own. */
function siteValue(field: FormFieldSpec, form: FormState, ad: Sent): FormValue {
  const { name } = field.props;
  if (field.adKey === 'ad_type') {
    const isIt = (option: object) =>
      JSON.stringify(Object.values(option))
        .toLowerCase()
        .includes(`"${lower(ad.ad_type)}"`);
    const option = ad.ad_type ? optionsOf(field, form)?.find((one) => isIt({ ...one, ...one.translation })) : undefined;
    return option && pick([entryOf(field, option, t(`formOptionList:${name}`))]);
  }
  const rows = detailRows(ad.details) ?? [];
  if (name === 'kilometre') {
    const row = rows.find((one) => ['kilometre', 'kilometers', 'kilometres'].includes(lower(one.field)));
    return typedText(name, row?.value);
  }
  const found = rows.filter((row) => lower(row.field).includes(lower(labelOf(field))));
  return pickAll(
    field,
    found.flatMap((row) => (row.id === undefined ? [] : picked(field, form, row.id, row.value))),
  );
}

function carValue(field: FormFieldSpec, form: FormState, ad: Sent): FormValue {
  if (field.props.name === 'carFeatures')
    return pickAll(
      field,
      (detailRows(ad.featureArray) ?? []).flatMap((row) =>
        row.id === undefined ? [] : picked(field, form, row.id, row.value),
      ),
    );
  const row = detailRows(ad.details)?.find((one) => lower(one.field) === lower(field.adKey ?? labelOf(field)));
  if (isInput(field)) return typedText(field.props.name, row?.value);
  // A row without a choice has its own name for an id.
  if (row?.id === undefined || row.id === row.field) return undefined;
  return pick([picked(field, form, row.id, row.value)]);
}

const amount = record({ name: text, label: text, suffix: text });

function propertyValue(field: FormFieldSpec, form: FormState, ad: Sent): FormValue {
  const { dataKey = '', multiSelect, props } = field;
  const sent = ad[dataKey];
  if (multiSelect)
    return pickAll(
      field,
      (list(id)(sent) ?? []).map((one) => picked(field, form, one)),
    );
  const choice = filterOption(isRecord(sent) ? { name: '', ...sent } : undefined);
  if (!choice) return undefined;
  const entry = picked(field, form, choice.id, nameOfOption(choice));
  const asked = optionsOf(field, form)?.find((one) => String(one.id) === String(choice.id))?.dependent;
  const value = text(ad[`${dataKey}Value`]);
  const dependent = asked && value !== undefined ? { ...amount(asked), name: asked.name, value } : undefined;
  const coordinates = isRecord(sent) ? list(text)(sent.coordinates) : undefined;
  return pick([{ ...entry, ...(dependent && { dependent }), ...(coordinates && { coordinates }), field: props.name }]);
}

function jobValue(field: FormFieldSpec, form: FormState, ad: Sent): FormValue {
  const { name } = field.props;
  const key = field.adKey ?? KeyMapJobFormData[name] ?? name;
  if (isInput(field)) return removeHtmlTags(text(ad[key]));
  if (field.type === IFieldTypes.UPLOAD) {
    const address = text(ad[key]);
    return address ? { name: address.split('/').at(-1), url: address, type: 'application/pdf' } : undefined;
  }
  const ids = [ad[key.endsWith('_id') ? key : `${key}_id`]].flat().flatMap((one) => id(one) ?? []);
  return pickAll(
    field,
    ids.map((one) => picked(field, form, one, text(ad[key]))),
  );
}

/** What every ad calls alike. */
function commonValue(name: string, ad: Sent): FormValue {
  if (name === 'title') return text(ad.title) ?? '';
  if (name === 'description') return removeHtmlTags(text(ad.body) ?? text(ad.description));
  if (name === 'price') return typedText(name, ad.price);
  if (name === 'price_frequency') return Boolean(ad.price_visibility);
  return undefined;
}

/** A warranty that is over has a year that nobody can choose any more. */
function warranty(form: Form, ad: Sent): FormValues {
  const [year, month] = (text(ad.warrantyExpireDate) ?? '').split('-');
  if (!ad.underWarranty || !year || !month) return { underWarranty: Boolean(ad.underWarranty) };
  const chosen = { warrantyExpireMonth: Number(month), warrantyExpireYear: Number(year) };
  const fields = form.fields.flatMap((field) => {
    const wanted = new Map(Object.entries(chosen)).get(field.props.name);
    return wanted ? [[field.props.name, pick([picked(field, form.state, wanted, String(wanted))])]] : [];
  });
  return { underWarranty: true, ...Object.fromEntries(fields) };
}

const report = record({ image: record({ imageId: id, type: text, label: text, uri: text, size: number }) });

const carPapersOf = (form: Form, ad: Sent): FormValues => ({
  ...warranty(form, ad),
  isBrandNew: Boolean(ad.isBrandNew),
  isComputerChecked: Boolean(ad.isComputerChecked),
  reports: (list(report)(ad.reports) ?? []).flatMap(({ image }) =>
    image ? [{ ...image, id: String(image.imageId ?? '') }] : [],
  ),
});

const numbersIn = (ad: Sent, name: string) =>
  [1, 2, 3].flatMap((row) => removeSpaces(text(ad[`${name}_${row}`]) ?? '') || []);

function carContactsOf(ad: Sent): FormValues {
  const user = isRecord(ad.user) ? ad.user : {};
  const place = record({ locationId: id, locationName: text })(ad.location);
  const filled = (rows: string[]) => (rows.length ? rows : ['']);
  return {
    name: text(user.username) ?? '',
    contactEmail: text(ad.contactEmail) ?? text(user.email) ?? '',
    contactMobile: filled(numbersIn(ad, 'contactMobile')),
    contactWhatsapp: filled(numbersIn(ad, 'contactWhatsapp')),
    locationId:
      place?.locationId === undefined
        ? undefined
        : pick([{ id: place.locationId, value: place.locationName, field: 'locationId' }]),
  };
}

const siteContactsOf = (ad: Sent): FormValues => {
  const poster = isRecord(ad.poster) ? ad.poster : {};
  const given = {
    name: text(ad.posert_name) ?? text(poster.name),
    phone: removeSpaces(text(ad.phone) ?? ''),
    email: text(ad.email_address) ?? text(poster.mail),
  };
  return Object.fromEntries(Object.entries(given).filter(([, value]) => value));
};

/** Fills a form from an edited ad. What a choice depends on is filled in before it. */
export function fillFrom(form: Form, sent: Sent, kind: AdKind) {
  const isProperty = ZELNP_PROPERTIES_IDS.includes(Number(kind.categoryId));
  const isCar = kind.zelNextCategory === 'vehicles';
  const isWork = kind.isJob || kind.isJobSeeker;
  const ad: Sent = !isProperty && !isCar && isRecord(sent.latest_revision) ? sent.latest_revision : sent;
  const own = isProperty ? propertyValue : isCar ? carValue : isWork ? jobValue : siteValue;

  if (isCar) form.fill({ ...carPapersOf(form, ad), ...carContactsOf(ad) });
  else if (!isProperty) form.fill(siteContactsOf(ad));
  for (const field of form.fields) {
    const { name } = field.props;
    const isPlace = field.dataKey === 'locations';
    if (isPlace && isWork) form.fill(sitePlace(field, form.state, ad, 'employer_location_id', 'employer_map_location'));
    else if (isPlace) {
      form.fill(sitePlace(field, form.state, ad, 'location_id', 'map_location'));
      form.fill(siteAddress(ad, form.state));
    } else if (field.props.name === 'price_type') {
      const type = id(ad.price_type);
      if (type !== undefined) form.fill({ [name]: pick([picked(field, form.state, type)]) });
    } else if (form.state.values[name] === undefined && (!isTick(field) || isShown(field, form.state))) {
      const common = isWork ? undefined : commonValue(name, ad);
      const value =
        common ??
        (isProperty && isInput(field)
          ? typedText(name, ad[name])
          : isTick(field)
            ? Boolean(ad[name])
            : own(field, form.state, ad));
      form.fill({ [name]: value });
    }
  }
  if (isProperty) {
    const contacts = ['contactMobile', 'contactWhatsapp', 'contactEmail'].flatMap((name) => {
      const given = removeSpaces(text(ad[name]) ?? '');
      return given ? [[name, given]] : [];
    });
    form.fill({
      ...Object.fromEntries(contacts),
      street: text(ad.street) ?? '',
      building: text(ad.building) ?? '',
      approximateLocation: Boolean(ad.approximateLocation),
    });
  }
  form.fill({ images: picturesOf(ad) });
}

const picture = record({ id, url: text });
const SINGLE = ['jobseeker_photo', 'company_logo'];

/** The pictures that the ad has now; the back ends of cars and properties have the originals, too. */
export function picturesOf(ad: Sent) {
  const several = list(picture)(ad.originalImages ?? ad.pictures) ?? [];
  const one = SINGLE.flatMap((name) => picture(ad[name]) ?? []);
  return (several.length ? several : one.slice(0, 1))
    .filter(({ url }) => url)
    .map((image) => ({ ...image, id: String(image.id ?? '') }));
}
