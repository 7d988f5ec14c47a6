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
  return {
    ...ad,
    zelNextCategory: ZEL_NEXT_CATEGORIES.Properties,
    categoryId,
    // The first sub-category is "Rent" or "Sale". The back end sends this name in `purpose`, and the id in `category`.
    subcategoryId: [category.id, propertyType.id],
    subcategoryName: [purpose?.name ?? '', propertyType.name ?? ''],
    originalImages: (ad.images ?? []).map(({ id, uri }) => ({
      url: getImageUrl(uri, PROPERTY_IMAGE_STYLES.ORIGINAL, ad.styleGenerated, ZEL_NEXT_CATEGORIES.Properties),
      id,
    })),
  };
}
