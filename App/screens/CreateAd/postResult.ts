import { isProperty, PROPERTIES_USER_TYPE } from '@/config/PropertiesConstants';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import type { AdKind } from '@/forms/ads/adKind';
import { t } from '@/i18n/translate';
import type { PropertyPermission } from '@/services/records/properties';
import { codeOf, type PostedAdResult, statusOf } from '@/store/posting/slice';

const { UNPUBLISHED, PUBLISHED, PAYMENT_PENDING, PENDING_APPROVAL } = NEXT_AD_STATUS;
/** The status after editing an ad that was already published. */
const UPDATED_STATUS = '2';

const isDraft = ({ is_draft }: PostedAdResult) => codeOf(is_draft) === '1';

/** The ad will be published once a package has been paid for. */
export const isUnpaid = (posted: PostedAdResult) =>
  [UNPUBLISHED, PAYMENT_PENDING].some((status) => status === statusOf(posted));

const { AGENT, SUPER_USER } = PROPERTIES_USER_TYPE;

/** Agents and companies can refresh their ads. Other users can promote them. */
export const refreshesAds = ({ categoryId }: AdKind, permission?: PropertyPermission | null) =>
  isProperty(categoryId) && [AGENT, SUPER_USER].some((type) => type === permission?.userType);

/** The message that the user gets after posting an ad. It is a question if it has the buttons `accept` and `cancel`. */
export function getPostResultMessage(
  posted: PostedAdResult,
  kind: AdKind,
  permission?: PropertyPermission | null,
): { message: string; accept?: string; cancel?: string } {
  const { message: serverMessage } = posted;
  const isEdited = kind.editAdId !== '';
  if (isDraft(posted)) return { message: serverMessage || t('adForm:draftMessage') };

  const status = statusOf(posted);
  if (status !== PUBLISHED || kind.zelNextCategory === 'vehicles') {
    if (status === UNPUBLISHED) return { message: serverMessage || t('adForm:publishMessage') };
    if (status === PAYMENT_PENDING) return { message: t('adForm:publishMessage') };
    if (status === PENDING_APPROVAL) return { message: t('adForm:pendingApproval') };
    return { message: serverMessage || t(isEdited ? 'adForm:updatedMessage' : 'adForm:postedMessage') };
  }
  if (refreshesAds(kind, permission)) {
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

export function nextAfter(posted: PostedAdResult, { editAdId, isDraft: wasDraft }: AdKind) {
  if (statusOf(posted) === UPDATED_STATUS && editAdId && !wasDraft) return 'back';
  if (isDraft(posted) || statusOf(posted) === PENDING_APPROVAL) return 'drafts';
  return isUnpaid(posted) ? 'packages' : 'active';
}

export const returnsTo = (posted: PostedAdResult) => (isDraft(posted) ? 'DRAFT' : 'ACTIVE');
