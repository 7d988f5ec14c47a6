import type { ThingField } from '@/forms/ads/tables';
import { chosen, type Held } from '@/forms/heldValues';
import { t } from '@/i18n/translate';
import type { SiteAdDetail } from '@/services/records/adDetails';
import type { Id } from '@/services/records/readers';
import type { PlacePart, SentSiteAd } from '@/services/records/siteAds';
import { removeHtmlTags } from '@/services/sharedHelpers';
import { type About, answersIn, imagesOf, pointOf, priceMeasure } from './converter';
import { rowsIn } from './rows';
import { contactsIn, placeName, pointIn, siteConverter } from './site';

const DISTANCES = ['kilometre', 'kilometers', 'kilometres'];

/** What a thing or a service holds for each field; its choices are among the rows of its details. */
export function valuesOf(ad: SentSiteAd): Held<ThingField> {
  const rows = (ad.details ?? []).map((row) => ({ ...row, field: row.field?.toLowerCase() ?? '' }));
  const choice = (word: string) =>
    chosen(
      ...rows.flatMap(({ field, id, value: name }) => (id !== undefined && field.includes(word) ? { id, name } : [])),
    );
  const { location_id, zones } = ad;
  return {
    ...contactsIn(ad),
    title: ad.title,
    description: removeHtmlTags(ad.body),
    price: ad.price,
    price_frequency: Boolean(ad.price_visibility) || undefined,
    price_type: chosen({ id: ad.price_type }),
    // 0 is no place.
    location: location_id
      ? chosen({ id: location_id, name: placeName(ad), coordinates: pointIn(ad.map_location) })
      : undefined,
    zones: chosen({ id: zones?.id, name: zones?.value }),
    street: ad.street?.value,
    building: ad.building?.value,
    approximateLocation: undefined,
    vehicle_make: choice('make'),
    vehicle_model: choice('model'),
    vehicle_trim: choice('trim'),
    vehicle_year: choice('year'),
    device_make: choice('make'),
    device_model: choice('model'),
    kilometre: rows.find(({ field }) => DISTANCES.includes(field))?.value,
    // Told by its name alone.
    field_cl_type: chosen({ name: ad.ad_type }),
    images: imagesOf(ad),
  };
}

const part = (field: string, value: Id | undefined): PlacePart | undefined => (value ? { field, value } : undefined);

export const thingConverter = (about: About, edited?: SiteAdDetail) =>
  siteConverter(about, edited, {
    valuesOf,
    page(form) {
      const { typed, first, flag, picked } = answersIn<ThingField>(form);
      const [place] = picked('location');
      const type = picked('price_type')[0]?.id;
      const unit = about.priceTypes.find(({ id }) => String(id) === String(type))?.name;
      return {
        title: typed('title'),
        price: typed('price'),
        price_measure: priceMeasure(unit),
        price_visibility: flag('price_frequency') ? t('common:priceOnReq') : undefined,
        body: typed('description'),
        phone: typed('phone'),
        email_address: typed('email'),
        details: rowsIn(form),
        ad_type: first('field_cl_type'),
        location: place?.value,
        map_location: pointOf(place),
        zones: part('zones', first('zones')),
        street: part('street', typed('street')),
        building: part('building', typed('building')),
      };
    },
  });
