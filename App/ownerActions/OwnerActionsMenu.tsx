import { useContext } from 'react';
import { getAdCategoryId } from '@/components/adCards/detailParams';
import { ZelMenu } from '@/components/popupMenu/ZelMenu';
import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import { CATEGORIES } from '@/config/CategoryConstants';
import { t } from '@/i18n/translate';
import type { AdCardRecord } from '@/services/records/adCards';
import { type AnalyticsEventParams, toCategoryEventParams, valueOrDash } from '@/utils/analytics';
import { lookUpByKey } from '@/utils/ValueHelpers';
import { AdActionContext } from './AdActionContext';
import { type AdToDelete, getOwnerMenuOptions } from './ownerMenuOptions';

export type AskToDelete = (ad: AdToDelete, analytics: AnalyticsEventParams) => void;

const CATEGORY_NAMES: Partial<Record<string, string>> = { job: t('common:job'), jobseeker: t('common:jobseeker') };

function getAnalyticsData(card: AdCardRecord): AnalyticsEventParams {
  const category = getAdCategoryId(card);
  return {
    actionSource: ANALYTICS_EVENT_PARAM.LISTING,
    userId: String(card.user_id ?? ANALYTICS_EVENT_PARAM.ANONYMOUS_USER),
    adId: valueOrDash(card.id),
    ...toCategoryEventParams({
      categoryName: CATEGORY_NAMES[card.type ?? ''] ?? lookUpByKey(CATEGORIES, category),
      categoryId: category,
      subCategoryId: card.subcategory_id,
      subCategoryName: card.subcategory,
    }),
  };
}

/** The "⋮" menu on the card of a user's own ad. */
export function OwnerActionsMenu({ card, askToDelete }: { card: AdCardRecord; askToDelete: AskToDelete }) {
  const actions = useContext(AdActionContext);
  const analytics = getAnalyticsData(card);
  const ad = {
    id: String(card.id),
    backEnd: card.zelNextCategory ?? '',
    type: card.type ?? '',
    isDraft: card.isDraft ?? false,
    isUnpublished: card.unpublished,
    categoryId: card.categoryId,
    subCategoryId: card.propertyTypeId ?? card.subcategory_id,
    publishedDate: card.publishedDate,
    adUserId: card.user_id,
    userSubscriptionId: card.userSubscriptionId,
    subscriptionTypeId: card.subscriptionTypeId,
    actions: card.actions ?? [],
    analytics,
  };
  // `AdToDelete` doesn't contain the analytics data, which the list needs when the user confirms the deletion.
  const options = getOwnerMenuOptions(ad, actions, (adToDelete) => askToDelete(adToDelete, analytics));
  const namedOptions = options.filter(({ title }) => title);
  return namedOptions.length > 0 && <ZelMenu options={namedOptions} />;
}
