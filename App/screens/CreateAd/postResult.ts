import { isPropertyCategory, PROPERTIES_USER_TYPE } from '@/config/PropertiesConstants';
import { NEXT_AD_STATUS, NEXT_STATUS_ACTIONS_IDS } from '@/config/VehiclesConstants';
import type { AdIdAndCategory } from '@/forms/ads/adIdAndCategory';
import type { AdBeingWritten } from '@/forms/ads/createAdState';
import { t } from '@/i18n/translate';
import { getPropertiesPromotePackage } from '@/services/adapters/propertyPackages';
import type { PropertyPostingPermission } from '@/services/records/properties';
import { getPublishStatus, type PostedAdResult, toStatusString } from '@/store/posting/slice';

const { UNPUBLISHED, PUBLISHED, PAYMENT_PENDING, PENDING_APPROVAL } = NEXT_AD_STATUS;
/** The status of an ad that was already published and has now been edited. */
const UPDATED_STATUS = '2';

const isDraft = ({ is_draft }: PostedAdResult) => toStatusString(is_draft) === '1';

/** Whether the ad will only be published after the user has paid for a package. */
export const needsPackagePayment = (posted: PostedAdResult) =>
  [UNPUBLISHED, PAYMENT_PENDING].some((status) => status === getPublishStatus(posted));

/** Returns the ad as it is after the edit, or as it was before if its actions are the same. Undefined for a new ad. */
const getOwnAd = ({ savedAd }: PostedAdResult, { editedAd }: AdBeingWritten) => savedAd ?? editedAd;

const canRun = (posted: PostedAdResult, ad: AdBeingWritten, actionId: NEXT_STATUS_ACTIONS_IDS) =>
  getOwnAd(posted, ad)?.actions?.some(({ id }) => id === actionId) ?? false;

/** Whether the ad isn't published yet, but its owner can publish it without paying. */
const isFreeToPublish = (posted: PostedAdResult, ad: AdBeingWritten) =>
  getPublishStatus(posted) === UNPUBLISHED && canRun(posted, ad, NEXT_STATUS_ACTIONS_IDS.PUBLISH);

/** The date from which an edited property is published. A promotion must not last longer than the ad. */
export function getPublishedDate(posted: PostedAdResult, ad: AdBeingWritten) {
  const ownAd = getOwnAd(posted, ad);
  return ownAd?.zelNextCategory === 'properties' ? ownAd.publishedDate : undefined;
}

/** Whether the ad can be promoted for money. If not, it is already promoted, promoting it is free, or it ends soon. */
const hasPromotionForSale = (posted: PostedAdResult, ad: AdBeingWritten) =>
  !canRun(posted, ad, NEXT_STATUS_ACTIONS_IDS.UNPROMOTE) &&
  !canRun(posted, ad, NEXT_STATUS_ACTIONS_IDS.PROMOTE) &&
  getPropertiesPromotePackage('', getPublishedDate(posted, ad)).length > 0;

const { AGENT, SUPER_USER } = PROPERTIES_USER_TYPE;

/**
 * Whether to suggest refreshing the ad after it was posted. This is only suggested to property agents and companies.
 * All other users are asked whether to promote their ad.
 */
export const shouldSuggestAdRefresh = (
  { categoryId }: AdIdAndCategory,
  permission?: PropertyPostingPermission | null,
) => isPropertyCategory(categoryId) && [AGENT, SUPER_USER].some((type) => type === permission?.userType);

/**
 * Returns the message to show after an ad was posted. If the message is a question, `accept` and `cancel` are the
 * labels of the dialog's buttons.
 */
export function getPostResultMessage(
  posted: PostedAdResult,
  ad: AdBeingWritten,
  permission?: PropertyPostingPermission | null,
): { message: string; accept?: string; cancel?: string } {
  const { message: serverMessage } = posted;
  const isEdited = ad.editAdId !== '';
  if (isDraft(posted)) return { message: serverMessage || t('adForm:draftMessage') };

  const status = getPublishStatus(posted);
  if (isFreeToPublish(posted, ad)) return { message: t('adForm:draftMessage') };
  if (status === UNPUBLISHED) return { message: serverMessage || t('adForm:publishMessage') };
  if (status === PAYMENT_PENDING) return { message: t('adForm:publishMessage') };
  if (status === PENDING_APPROVAL) return { message: t('adForm:pendingApproval') };

  // Published ads can be refreshed or promoted. For cars, this isn't suggested right after posting.
  const isCar = ad.zelNextCategory === 'vehicles';
  if (status !== PUBLISHED || isCar)
    return { message: serverMessage || t(isEdited ? 'adForm:updatedMessage' : 'adForm:postedMessage') };
  if (shouldSuggestAdRefresh(ad, permission)) {
    return {
      message: serverMessage || t(isEdited ? 'adForm:updateRefreshMessage' : 'adForm:refreshMessage'),
      accept: t('alertZel:refresh'),
      cancel: t('alertZel:skip'),
    };
  }
  if (!hasPromotionForSale(posted, ad)) return { message: t('adForm:updatedMessage') };
  return {
    message: serverMessage || t(isEdited ? 'adForm:updatePromoteMessage' : 'adForm:promoteMessage'),
    accept: t('alertZel:yes'),
    cancel: t('alertZel:no'),
  };
}

export function getDestinationAfterPosting(posted: PostedAdResult, ad: AdBeingWritten) {
  const status = getPublishStatus(posted);
  if (status === UPDATED_STATUS && ad.editAdId && !ad.isDraft) return 'back';
  if (isDraft(posted) || status === PENDING_APPROVAL || isFreeToPublish(posted, ad)) return 'drafts';
  return needsPackagePayment(posted) ? 'packages' : 'active';
}

export const getPackageListBackRoute = (posted: PostedAdResult) => (isDraft(posted) ? 'DRAFT' : 'ACTIVE');
