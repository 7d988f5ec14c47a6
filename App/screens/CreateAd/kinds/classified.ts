import type { ClassifiedField } from '@/forms/ads/formSteps';
import { type InitialValuesFor, toInitialPickerValue } from '@/forms/initialValues';
import { t } from '@/i18n/translate';
import type { MainSiteAdDetail } from '@/services/records/adDetails';
import type { AddressPart, MainSiteAd } from '@/services/records/mainSiteAds';
import type { Id } from '@/services/records/schema';
import { removeHtmlTags } from '@/services/sharedHelpers';
import { type AdConverterContext, createFormReader, formatPriceUnit, getAdImages, toWktPoint } from './converter';
import { getPreviewRows } from './getPreviewRows';
import {
  createFormToMainSiteAdConverter,
  getMainSiteContactDetails,
  getMainSiteLocationName,
  parseWktPoint,
} from './mainSiteAd';

const DISTANCES = ['kilometre', 'kilometers', 'kilometres'];

export function getClassifiedInitialValues(ad: MainSiteAd): InitialValuesFor<ClassifiedField> {
  const rows = (ad.details ?? []).map((row) => ({ ...row, field: row.field?.toLowerCase() ?? '' }));
  /** Each sub-category has its own names for the same field: "make" finds "vehicle_make" and "device_make". */
  const findOptions = (fieldName: string) =>
    toInitialPickerValue(
      ...rows.flatMap(({ field, id, value: name }) =>
        id !== undefined && field.includes(fieldName) ? { id, name } : [],
      ),
    );
  const { location_id, zones } = ad;
  return {
    ...getMainSiteContactDetails(ad),
    title: ad.title,
    description: removeHtmlTags(ad.body),
    price: ad.price,
    // Not false, because false would also be sent in sub-categories that don't have this checkbox.
    price_frequency: ad.price_visibility ? true : undefined,
    price_type: toInitialPickerValue({ id: ad.price_type }),
    // The id 0 means that the ad has no location.
    location: location_id
      ? toInitialPickerValue({
          id: location_id,
          name: getMainSiteLocationName(ad),
          coordinates: parseWktPoint(ad.map_location),
        })
      : undefined,
    zones: toInitialPickerValue({ id: zones?.id, name: zones?.value }),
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
    // The ad has only the name of its type ("I offer"), not the id.
    field_cl_type: toInitialPickerValue({ name: ad.ad_type }),
    images: getAdImages(ad),
  };
}

const toAddressPart = (field: string, value: Id | undefined): AddressPart | undefined =>
  value ? { field, value } : undefined;

export const createFormToClassifiedConverter = (context: AdConverterContext, edited?: MainSiteAdDetail) =>
  createFormToMainSiteAdConverter(context, edited, {
    getInitialValues: getClassifiedInitialValues,
    getPreviewFields(form) {
      const { text, selectedName, isTicked, selectedOptions } = createFormReader<ClassifiedField>(form);
      const [location] = selectedOptions('location');
      const [priceType] = selectedOptions('price_type');
      const priceUnit = context.priceTypes.find(({ id }) => String(id) === String(priceType?.id))?.name;
      return {
        title: text('title'),
        price: text('price'),
        price_measure: formatPriceUnit(priceUnit),
        price_visibility: isTicked('price_frequency') ? t('common:priceOnReq') : undefined,
        body: text('description'),
        phone: text('phone'),
        email_address: text('email'),
        details: getPreviewRows(form),
        ad_type: selectedName('field_cl_type'),
        location: location?.value,
        map_location: toWktPoint(location),
        zones: toAddressPart('zones', selectedName('zones')),
        street: toAddressPart('street', text('street')),
        building: toAddressPart('building', text('building')),
      };
    },
  });
