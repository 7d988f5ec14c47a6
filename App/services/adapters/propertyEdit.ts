import { type SagaGenerator, select } from 'typed-redux-saga';
import { BOOLEAN_DROPDOWN_OPTIONS, PROPERTY_IMAGE_STYLES } from '@/config/PropertiesConstants';
import { ZEL_NEXT_CATEGORIES } from '@/config/VehiclesConstants';
import { somethingWentWrong } from '../failures';
import { getImageUrl } from '../imageUrl';
import type { PropertyEditValues } from '../records/posting';
import type { PropertyAd } from '../records/properties';
import { appCategoryOf } from './properties';
import { placeOf } from './propertyDetail';
import { topCategory } from './propertyOptions';

/** The owner's preview of a property as the values that fill its edit form. */
export function* transformPropertiesPreviewDetail(ad: PropertyAd): SagaGenerator<PropertyEditValues> {
  const { purpose, category, propertyType } = ad;
  if (!purpose || !category || !propertyType) throw new Error(somethingWentWrong());
  const categoryId = appCategoryOf(ad);
  const top = yield* select(topCategory(categoryId));
  const { hasKahramaa, hasInternet, latitude, longitude, downPayment, readyToMove, ...others } = ad;
  const { area: _area, city: _city, zone: _zone, location: _location, ...members } = others;

  return {
    ...members,
    categoryId,
    categoryName: category.name,
    subcategoryId: [top?.subCategories?.find(({ purposeId }) => purposeId === purpose.id)?.id, propertyType.id],
    subcategoryName: [purpose.name, propertyType.name],
    readyToMove: typeof readyToMove === 'boolean' ? !readyToMove : undefined,
    originalImages: (ad.images ?? []).map(({ id, uri }) => ({
      url: getImageUrl(uri, PROPERTY_IMAGE_STYLES.ORIGINAL, ad.styleGenerated, ZEL_NEXT_CATEGORIES.Properties),
      id,
    })),
    feature: (ad.features ?? []).flatMap(({ id }) => id ?? []),
    ...('hasKahramaa' in ad && { kahramaa: BOOLEAN_DROPDOWN_OPTIONS[hasKahramaa ? 1 : 0] }),
    ...('hasInternet' in ad && { internet: BOOLEAN_DROPDOWN_OPTIONS[hasInternet ? 1 : 0] }),
    ...(downPayment && { downpayment: downPayment }),
    ...placeValue(ad),
  };
}

/** Local ads fill the field of zones, whose options have ids of this very form; international ones that of cities. */
function placeValue(ad: PropertyAd) {
  const { area, city, zone, coordinates } = placeOf(ad);
  if (area && zone) {
    const id = JSON.stringify({ areaId: area.id, cityId: city?.id, zoneId: zone.id });
    return { location: { id, name: `${zone.name} ${area.name} (${city?.name ?? ''})`, coordinates } };
  }
  return city ? { city: { ...city, coordinates } } : {};
}
