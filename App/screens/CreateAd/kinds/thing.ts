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

/** The values of a classified ad. Its selected options are rows of `details`. */
export function valuesOf(ad: SentSiteAd): Held<ThingField> {
  const rows = (ad.details ?? []).map((row) => ({ ...row, field: row.field?.toLowerCase() ?? '' }));
  const findOptions = (fieldName: string) =>
    chosen(
      ...rows.flatMap(({ field, id, value: name }) =>
        id !== undefined && field.includes(fieldName) ? { id, name } : [],
      ),
    );
  const { location_id, zones } = ad;
  return {
    ...contactsIn(ad),
    title: ad.title,
    description: removeHtmlTags(ad.body),
    price: ad.price,
    price_frequency: Boolean(ad.price_visibility) || undefined,
    price_type: chosen({ id: ad.price_type }),
    // The id 0 means that the ad has no location.
    location: location_id
      ? chosen({ id: location_id, name: placeName(ad), coordinates: pointIn(ad.map_location) })
      : undefined,
    zones: chosen({ id: zones?.id, name: zones?.value }),
    street: ad.street?.value,
    building: ad.building?.value,
    approximateLocation: undefined,
    vehicle_make: findOptions('make'),
    vehicle_model: findOptions('model'),
    vehicle_trim: findOptions('trim'),
    vehicle_year: findOptions('year'),
    device_make: findOptions('make'),
    device_model: findOptions('model'),
    kilometre: rows.find(({ field }) => DISTANCES.includes(field))?.value,
    // The ad only has the name of its type, not the id.
    field_cl_type: chosen({ name: ad.ad_type }),
    images: imagesOf(ad),
  };
}

const toAddressPart = (field: string, value: Id | undefined): PlacePart | undefined =>
  value ? { field, value } : undefined;

export const thingConverter = (context: About, edited?: SiteAdDetail) =>
  siteConverter(context, edited, {
    valuesOf,
    page(form) {
      const { typed, first, flag, picked } = answersIn<ThingField>(form);
      const [location] = picked('location');
      const type = picked('price_type')[0]?.id;
      const unit = context.priceTypes.find(({ id }) => String(id) === String(type))?.name;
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
        location: location?.value,
        map_location: pointOf(location),
        zones: toAddressPart('zones', first('zones')),
        street: toAddressPart('street', typed('street')),
        building: toAddressPart('building', typed('building')),
      };
    },
  });
