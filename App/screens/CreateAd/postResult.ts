import { isProperty, PROPERTIES_USER_TYPE } from '@/config/PropertiesConstants';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import type { AdKind } from '@/forms/ads/adKind';
import { t } from '@/i18n/translate';
import type { PropertyPermission } from '@/services/records/properties';
import { codeOf, type PostedAdResult, statusOf } from '@/store/posting/slice';

const { UNPUBLISHED, PUBLISHED, PAYMENT_PENDING, PENDING_APPROVAL } = NEXT_AD_STATUS;
/** An ad that was published before stays so. */
const UPDATED = '2';

const isDraft = ({ is_draft }: PostedAdResult) => codeOf(is_draft) === '1';

/** It waits for a package that is paid for. */
export const isUnpaid = (posted: PostedAdResult) =>
  [UNPUBLISHED, PAYMENT_PENDING].some((one) => one === statusOf(posted));

const { AGENT, SUPER_USER } = PROPERTIES_USER_TYPE;

/** Who offers properties for a living refreshes an ad; others promote it. */
export const refreshesAds = ({ categoryId }: AdKind, permission?: PropertyPermission | null) =>
  isProperty(categoryId) && [AGENT, SUPER_USER].some((type) => type === permission?.userType);

/** What the user is told, and asked, once an ad is posted. */
export function getPostResultMessage(
  posted: PostedAdResult,
  kind: AdKind,
  permission?: PropertyPermission | null,
): { message: string; accept?: string; cancel?: string } {
  const { message: said } = posted;
  const isEdited = kind.editAdId !== '';
  if (isDraft(posted)) return { message: said || t('adForm:draftMessage') };

  const status = statusOf(posted);
  if (status !== PUBLISHED || kind.zelNextCategory === 'vehicles') {
    if (status === UNPUBLISHED) return { message: said || t('adForm:publishMessage') };
    if (status === PAYMENT_PENDING) return { message: t('adForm:publishMessage') };
    if (status === PENDING_APPROVAL) return { message: t('adForm:pendingApproval') };
    return { message: said || t(isEdited ? 'adForm:updatedMessage' : 'adForm:postedMessage') };
  }
  if (refreshesAds(kind, permission)) {
    return {
      message: said || t(isEdited ? 'adForm:updateRefreshMessage' : 'adForm:refreshMessage'),
      accept: t('alertZel:refresh'),
      cancel: t('alertZel:skip'),
    };
  }
  return {
    message: said || t(isEdited ? 'adForm:updatePromoteMessage' : 'adForm:promoteMessage'),
    accept: t('alertZel:yes'),
    cancel: t('alertZel:no'),
  };
}

/** Where the user goes on after a message without a question. */
export function nextAfter(posted: PostedAdResult, { editAdId, isDraft: wasDraft }: AdKind) {
  if (statusOf(posted) === UPDATED && editAdId && !wasDraft) return 'back';
  if (isDraft(posted) || statusOf(posted) === PENDING_APPROVAL) return 'drafts';
  return isUnpaid(posted) ? 'packages' : 'active';
}

export const returnsTo = (posted: PostedAdResult) => (isDraft(posted) ? 'DRAFT' : 'ACTIVE');
