import { CATEGORIES_IDS as ids } from '@/config/CategoryConstants';
import type { MainSiteAdDetail } from '../records/adDetails';
import type { DetailTableRow, MainSiteAdResponse } from '../records/mainSiteAds';

const FEATURE_FIELDS = ['car_features', 'property_features'];
const isFeature = ({ field = '' }: DetailTableRow) => FEATURE_FIELDS.includes(field.toLowerCase());

/** Categories whose drafts show features in a separate list. */
const DRAFTS_WITH_FEATURES: readonly unknown[] = [
  ids.Vehicles,
  ids.Properties,
  ids.Items,
  ids.CommercialProperties,
  ids.InternationalProperties,
];

/**
 * Converts the response for an ad of the main site to the record of the detail screen. The requested `category_id`
 * replaces the one in the response, which may be wrong for a job or draft.
 */
export function transformMainSiteDetailAd(
  { item, related_ads, related }: MainSiteAdResponse,
  { isDraft, category_id: requestedCategoryId }: { isDraft?: boolean; category_id?: number },
) {
  const id = item?.id || item?.draft_id;
  if (!item || !id) return undefined;
  const { details = [] } = item;
  const category_id = requestedCategoryId ?? item.category_id;
  // Drafts of other categories show their features as normal detail rows.
  const showsFeaturesSeparately = !isDraft || DRAFTS_WITH_FEATURES.includes(category_id);
  const ad: MainSiteAdDetail = {
    ...item,
    id,
    category_id,
    // An ad with a `draft_id` counts as a draft, so a published ad must not have one.
    draft_id: isDraft ? (item.draft_id ?? id) : undefined,
    details: showsFeaturesSeparately ? details.filter((row) => !isFeature(row)) : details,
    featureArray: showsFeaturesSeparately ? details.filter(isFeature) : [],
    relatedAds: isDraft ? [] : (related_ads ?? related ?? []),
  };
  return ad;
}
