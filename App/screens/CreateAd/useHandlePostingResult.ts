import { useNavigation } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef } from 'react';
import { AlertContext } from '@/components/alert/AlertProvider';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useAdNavigation } from '@/components/hooks/useAdNavigation';
import { useGallery } from '@/components/media/useGallery';
import { PackagesType, PackageTransaction } from '@/config/AdFormConstants';
import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import { getBackEndOfCategory } from '@/config/BackEnds';
import { isPropertyCategory } from '@/config/PropertiesConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { PACKAGES_ROUTE } from '@/config/ScreenConstants';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import { getFormDraftKey } from '@/forms/ads/adIdAndCategory';
import type { AdBeingWritten } from '@/forms/ads/createAdState';
import { formDrafts } from '@/forms/formDrafts';
import { RootNavigation } from '@/services/navigation';
import { runWhenScreenFocused } from '@/services/runWhenScreenFocused';
import { UserInfoSelector } from '@/store/auth/selectors';
import { UserActiveAdActions } from '@/store/myAds/slice';
import { createRefreshAdAction } from '@/store/ownerAd/actionCreators';
import { PackagesActions } from '@/store/packages/slice';
import { AdPostingSelector } from '@/store/posting/selectors';
import { AdPostingActions, getPublishStatus, type PostedAdResult } from '@/store/posting/slice';
import { toCategoryEventParams, valueOrDash } from '@/utils/analytics';
import { showErrorMessage, showFlashMessage } from '@/utils/flash';
import {
  getDestinationAfterPosting,
  getPackageListBackRoute,
  getPostResultMessage,
  getPublishedDate,
  needsPackagePayment,
  shouldSuggestAdRefresh,
} from './postResult';

const getPackageType = ({ isJob, isJobSeeker, categoryId }: AdBeingWritten) => {
  if (isJob) return PackagesType.JOB;
  if (isJobSeeker) return PackagesType.JOBSEEKER;
  return isPropertyCategory(categoryId) ? PackagesType.PROPERTIES : PackagesType.CLASSIFIED;
};

/**
 * Handles the result of posting an ad: shows a message, then navigates. If `hasSent` is false, the result belongs to
 * another form's ad and is ignored. Returns whether the request is running.
 */
export function useHandlePostingResult(ad: AdBeingWritten, hasSent: boolean, onFailure: () => void) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { showAlert } = useContext(AlertContext);
  const { imageCleanup } = useGallery();
  const { navigateToActiveAds, navigateToDraft } = useAdNavigation();
  const { userInfo } = useAppSelector(UserInfoSelector);
  const { error, fetching, isPosted, postedData } = useAppSelector(AdPostingSelector);

  const openPackageList = (posted: PostedAdResult, backRoute: string) => {
    const { categoryId, subCategoryId } = ad;
    const zelNextCategory = getBackEndOfCategory(categoryId, subCategoryId);
    const { PREVIEW, FORM, ANONYMOUS_USER } = ANALYTICS_EVENT_PARAM;
    const packageType = getPackageType(ad);
    const categoryParams = {
      category_id: String(categoryId ?? ''),
      subcategory_id: String(subCategoryId.at(-1) ?? ''),
    };
    dispatch(
      PackagesActions.packagesRequest({
        packageName: packageType,
        transaction_type: needsPackagePayment(posted) ? PackageTransaction.PUBLISH : PackageTransaction.PIN,
        zelNextCategory,
        publishedDate: getPublishedDate(posted, ad),
        ...(ad.isJob || ad.isJobSeeker ? {} : categoryParams),
      }),
    );
    const isPreviewOpen = RootNavigation.getCurrentRoute()?.name === NAVIGATION_SCREENS.previewAdScreen;
    const params = {
      adDetail: { adId: posted.nid ?? '', type: packageType, isPublish: needsPackagePayment(posted), zelNextCategory },
      analyticsData: {
        actionSource: isPreviewOpen ? PREVIEW : FORM,
        userId: String(userInfo?.uid ?? ANONYMOUS_USER),
        adId: valueOrDash(posted.nid),
        ...toCategoryEventParams(ad),
      },
      backRoute,
      close: true,
    };
    // Open the package screen on top of the list that contains the ad, so that going back leads to the ad.
    const openAdList = backRoute === PACKAGES_ROUTE.DRAFT ? navigateToDraft : navigateToActiveAds;
    openAdList({ name: NAVIGATION_SCREENS.packageListScreen, params });
  };

  const openRefreshOrPackages = (posted: PostedAdResult) => {
    dispatch(AdPostingActions.resetAdPostingState());
    if (!shouldSuggestAdRefresh(ad, ad.permission)) return openPackageList(posted, getPackageListBackRoute(posted));
    const { userSubscriptionId, subscriptionTypeId } = ad.permission?.subscription ?? {};
    const { nid: itemId = '', userId: adUserId } = posted;
    dispatch(
      createRefreshAdAction({
        itemId,
        zelNextCategory: 'properties',
        adUserId,
        userSubscriptionId,
        subscriptionTypeId,
        navigateToActive: true,
      }),
    );
  };

  const leaveForm = () => {
    navigation.goBack();
    dispatch(UserActiveAdActions.userActiveAdRequest(false));
  };

  // Whether the result for this form's ad has been handled. Later results in the store belong to the ads of other
  // forms.
  const isDone = useRef(false);

  const handlePostingResult = useEffectEvent(() => {
    if (fetching || !hasSent || isDone.current) return;
    if (error) {
      onFailure();
      return showErrorMessage(error, () => dispatch(AdPostingActions.resetAdPostingError()));
    }
    if (!isPosted || !postedData) return;
    isDone.current = true;
    formDrafts.remove({ user: userInfo?.uid, name: getFormDraftKey(ad) });
    // Delete the temporary files of picked pictures, unless another open form still needs them.
    const forms = navigation.getState()?.routes.filter(({ name }) => name === NAVIGATION_SCREENS.sellStack);
    if (forms?.length === 1) void imageCleanup();
    const { message, accept: acceptLabel, cancel: cancelLabel } = getPostResultMessage(postedData, ad, ad.permission);
    if (acceptLabel) {
      const skip = () => {
        dispatch(AdPostingActions.resetAdPostingState());
        const isActive = getPublishStatus(postedData) === NEXT_AD_STATUS.PUBLISHED;
        runWhenScreenFocused(navigation, isActive ? navigateToActiveAds : navigateToDraft);
      };
      return showAlert({
        title: message,
        rightBtnText: acceptLabel,
        cancelBtn: cancelLabel,
        swapColors: true,
        action: () => openRefreshOrPackages(postedData),
        onCancel: skip,
      });
    }
    showFlashMessage({ message });
    dispatch(AdPostingActions.resetAdPostingState());
    const destinations = {
      back: leaveForm,
      drafts: navigateToDraft,
      active: navigateToActiveAds,
      packages: () => openPackageList(postedData, PACKAGES_ROUTE.DRAFT),
    };
    // If the user has opened another screen in the meantime, going back now would close that one instead of the form.
    runWhenScreenFocused(navigation, destinations[getDestinationAfterPosting(postedData, ad)]);
  });

  // `hasSent` changes with each attempt. Without it, a second failure with the same message as the first one would go
  // unnoticed.
  // biome-ignore lint/correctness/useExhaustiveDependencies: handle each result once, when it arrives.
  useEffect(handlePostingResult, [error, isPosted, fetching, hasSent]);
  return fetching;
}
