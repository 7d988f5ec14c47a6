import { CommonActions } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { AdType, PackagesType, PackageTransaction } from '@/config/AdFormConstants';
import type { BackEndId } from '@/config/BackEnds';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { FlashMessageType } from '@/config/CommonEnums';
import { isPropertyCategory } from '@/config/PropertiesConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import type { RootStackParams } from '@/navigation/params';
import { RootNavigation } from '@/services/navigation';
import { createLoadEditableAdAction } from '@/store/adDetail/loadAdActions';
import { UserInfoSelector } from '@/store/auth/selectors';
import { createPromoteAdAction, createPublishAdAction, createRefreshAdAction } from '@/store/ownerAd/actionCreators';
import { OwnerAdActions } from '@/store/ownerAd/slice';
import { PackagesActions } from '@/store/packages/slice';
import { showFlashMessage } from '@/utils/flash';
import { AdActionContext, type OwnerActionHandlers } from './AdActionContext';
import { useOwnerActionFeedback } from './useOwnerActionFeedback';

const FORM_CATEGORIES: Partial<Record<string, number>> = {
  [AdType.JOB]: CATEGORIES_IDS.Jobs,
  [AdType.JOBSEEKER]: CATEGORIES_IDS.JobSeeker,
};

function navigate<Name extends 'SellStack' | 'PackageListScreen'>(name: Name, params: RootStackParams[Name]) {
  return RootNavigation.dispatch(CommonActions.navigate(name, params));
}

function getPackagesType(type: string | undefined, backEnd: BackEndId, categoryId: unknown) {
  if (type === AdType.JOB) return PackagesType.JOB;
  if (type === AdType.JOBSEEKER) return PackagesType.JOBSEEKER;
  const isPropertyAd = backEnd === 'properties' || isPropertyCategory(categoryId);
  return isPropertyAd ? PackagesType.PROPERTIES : PackagesType.CLASSIFIED;
}

export function AdActionProvider({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch();
  const { userInfo } = useAppSelector(UserInfoSelector);
  useOwnerActionFeedback();

  const actions: OwnerActionHandlers = {
    editAction({ itemId, type = AdType.CLASSIFIED, draft = false, unpublished, zelNextCategory, adUserId }) {
      // Unverified users can't edit ads. The newer back ends check this themselves, but the main site doesn't.
      if (userInfo?.user_verified === 'No' && !zelNextCategory)
        return showFlashMessage({ message: t('alertZel:verifyProfile'), alertType: FlashMessageType.WARNING });
      const categoryId = zelNextCategory === 'rewards' ? CATEGORIES_IDS.ZelloraRewards : FORM_CATEGORIES[type];
      const params = { categoryId, unpublished, isDraft: draft, editId: String(itemId), zelNextCategory };
      const loadAction = createLoadEditableAdAction(params, adUserId);
      if (loadAction) dispatch(loadAction);
      navigate(NAVIGATION_SCREENS.sellStack, { screen: NAVIGATION_SCREENS.createAdScreen, params });
    },
    promoteAction({ adDetail, categoryId = '', subCategoryId = '', zelNextCategory }, analyticsData) {
      const { adId, isPublish, publishedDate } = adDetail;
      const packagesType = getPackagesType(adDetail.type, zelNextCategory, categoryId);
      const isJobOrJobSeeker = packagesType === PackagesType.JOB || packagesType === PackagesType.JOBSEEKER;
      dispatch(
        PackagesActions.packagesRequest({
          packageName: packagesType,
          transaction_type: isPublish ? PackageTransaction.PUBLISH : PackageTransaction.PIN,
          zelNextCategory,
          publishedDate,
          ...(isJobOrJobSeeker ? {} : { category_id: categoryId, subcategory_id: subCategoryId }),
        }),
      );
      if (!adId) return;
      navigate(NAVIGATION_SCREENS.packageListScreen, {
        adDetail: { adId, type: packagesType, isPublish, zelNextCategory, publishedDate },
        analyticsData,
      });
    },
    deleteAction(ad) {
      if (userInfo && ad.nid) dispatch(OwnerAdActions.deleteAd(ad));
    },
    refreshAction(ad) {
      if (ad.itemId && userInfo?.uid) dispatch(createRefreshAdAction({ ...ad, userId: userInfo.uid }));
    },
    customAdAction(nid, action, actionId, adType, zelNextCategory) {
      if (userInfo && nid && action)
        dispatch(OwnerAdActions.adAction({ nid, action, actionId, adType, zelNextCategory }));
    },
    publishSubscriberAction: (ad) => void dispatch(createPublishAdAction(ad)),
    promoteSubscriberAction: (ad) => void dispatch(createPromoteAdAction(ad)),
  };
  return <AdActionContext value={actions}>{children}</AdActionContext>;
}
