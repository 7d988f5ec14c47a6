import { isPropertyCategory, PROPERTIES_USER_TYPE } from '@/config/PropertiesConstants';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import type { AdIdAndCategory } from '@/forms/ads/adIdAndCategory';
import { t } from '@/i18n/translate';
import type { PropertyPostingPermission } from '@/services/records/properties';
import { getPublishStatus, type PostedAdResult, toStatusString } from '@/store/posting/slice';

const { UNPUBLISHED, PUBLISHED, PAYMENT_PENDING, PENDING_APPROVAL } = NEXT_AD_STATUS;
/** The status of an ad that was already published and has now been edited. */
const UPDATED_STATUS = '2';

const isDraft = ({ is_draft }: PostedAdResult) => toStatusString(is_draft) === '1';

/** Whether the ad will only be published after the user has paid for a package. */
export const needsPackagePayment = (posted: PostedAdResult) =>
  [UNPUBLISHED, PAYMENT_PENDING].some((status) => status === getPublishStatus(posted));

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
  ad: AdIdAndCategory,
  permission?: PropertyPostingPermission | null,
): { message: string; accept?: string; cancel?: string } {
  const { message: serverMessage } = posted;
  const isEdited = ad.editAdId !== '';
  if (isDraft(posted)) return { message: serverMessage || t('adForm:draftMessage') };

  const status = getPublishStatus(posted);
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
  return {
    message: serverMessage || t(isEdited ? 'adForm:updatePromoteMessage' : 'adForm:promoteMessage'),
    accept: t('alertZel:yes'),
    cancel: t('alertZel:no'),
  };
}

export function getDestinationAfterPosting(posted: PostedAdResult, { editAdId, isDraft: wasDraft }: AdIdAndCategory) {
  if (getPublishStatus(posted) === UPDATED_STATUS && editAdId && !wasDraft) return 'back';
  if (isDraft(posted) || getPublishStatus(posted) === PENDING_APPROVAL) return 'drafts';
  return needsPackagePayment(posted) ? 'packages' : 'active';
}

export const getPackageListBackRoute = (posted: PostedAdResult) => (isDraft(posted) ? 'DRAFT' : 'ACTIVE');
