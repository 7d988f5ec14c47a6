import { type Form, isShown } from '@/components/formPages/Form';
import { type FormFieldSpec, type FormValue, pick } from '@/components/formPages/formSpec';
import { IFieldTypes } from '@/config/AdFormConstants';
import { isRecord } from '@/services/params';
import { id, list, record, text } from '@/services/records/readers';
import { removeHtmlTags } from '@/services/sharedHelpers';
import { isProperty as isPropertyAd } from './adFacts';
import type { AdKind } from './adKind';
import { carContactsOf, carPapersOf, carValue } from './editedCar';
import { picked, type Sent, typedText } from './editedParts';
import { propertyAddress, propertyValue } from './editedProperty';
import { jobValue, siteAddress, siteContactsOf, sitePlace, siteValue } from './editedSiteAd';

const isTick = ({ type }: FormFieldSpec) => type === IFieldTypes.CHECKBOX;

/** What every ad calls alike. */
function commonValue(name: string, ad: Sent): FormValue {
  if (name === 'title') return text(ad.title) ?? '';
  if (name === 'description') return removeHtmlTags(text(ad.body) ?? text(ad.description));
  if (name === 'price') return typedText(name, ad.price);
  if (name === 'price_frequency') return Boolean(ad.price_visibility);
  return undefined;
}

/** Fills a form from an edited ad. What a choice depends on is filled in before it. */
export function fillFrom(form: Form, sent: Sent, kind: AdKind) {
  const isProperty = isPropertyAd(kind);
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
      form.fill({ [name]: common ?? (isTick(field) ? Boolean(ad[name]) : own(field, form.state, ad)) });
    }
  }
  if (isProperty) form.fill(propertyAddress(ad));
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
