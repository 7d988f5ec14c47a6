import { CATEGORIES_IDS as ids } from '@/config/CategoryConstants';
import type { SiteAdDetail } from '../records/adDetails';
import type { DetailTableRow, SiteAdPage } from '../records/siteAds';

const FEATURES = ['car_features', 'property_features'];
const isFeature = ({ field = '' }: DetailTableRow) => FEATURES.includes(field.toLowerCase());

/** Drafts of other categories keep all their rows together. */
const DRAFTS_WITH_FEATURES: readonly unknown[] = [
  ids.Vehicles,
  ids.Properties,
  ids.Items,
  ids.CommercialProperties,
  ids.InternationalProperties,
];

/**
 * One ad of the main site as its own page shows it: the features stand apart from the other details. Jobs and drafts are
 * of the category in which they were asked for, whatever they say themselves.
 */
export function transformSiteDetail(
  { item, related_ads, related }: SiteAdPage,
  { isDraft, category_id: asked }: { isDraft?: boolean; category_id?: number },
) {
  const id = item?.id || item?.draft_id;
  if (!item || !id) return undefined;
  const { details = [] } = item;
  const category_id = asked ?? item.category_id;
  const splits = !isDraft || DRAFTS_WITH_FEATURES.includes(category_id);
  const ad: SiteAdDetail = {
    ...item,
    id,
    category_id,
    // Only a draft is kept as one.
    draft_id: isDraft ? (item.draft_id ?? id) : undefined,
    details: splits ? details.filter((row) => !isFeature(row)) : details,
    featureArray: splits ? details.filter(isFeature) : [],
    relatedAds: isDraft ? [] : (related_ads ?? related ?? []),
  };
  return ad;
}
