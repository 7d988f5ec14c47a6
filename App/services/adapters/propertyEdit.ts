import { PROPERTY_IMAGE_STYLES } from '@/config/PropertiesConstants';
import { ZEL_NEXT_CATEGORIES } from '@/config/VehiclesConstants';
import { somethingWentWrong } from '../failures';
import { getImageUrl } from '../imageUrl';
import type { EditableProperty } from '../records/posting';
import type { PropertyAd } from '../records/properties';
import { getAppCategoryId } from './properties';

/** Converts a property to the record of the edit form. Throws an error if its category or type is missing. */
export function transformPropertiesPreviewDetail(ad: PropertyAd): EditableProperty {
  const { purpose, category, propertyType } = ad;
  const categoryId = getAppCategoryId(ad);
  if (!categoryId || !category?.id || !propertyType?.id) throw new Error(somethingWentWrong());
  // The app's sub-categories of a property category are "Rent" and "Sale", and below them the property types. The first
  // level has the id of the back end's category, but the name of the purpose.
  const rentOrSale = { id: category.id, name: purpose?.name ?? '' };
  const type = { id: propertyType.id, name: propertyType.name ?? '' };
  return {
    ...ad,
    zelNextCategory: ZEL_NEXT_CATEGORIES.Properties,
    categoryId,
    subcategoryId: [rentOrSale.id, type.id],
    subcategoryName: [rentOrSale.name, type.name],
    originalImages: (ad.images ?? []).map(({ id, uri }) => ({
      url: getImageUrl(uri, PROPERTY_IMAGE_STYLES.ORIGINAL, ad.styleGenerated, ZEL_NEXT_CATEGORIES.Properties),
      id,
    })),
  };
}
