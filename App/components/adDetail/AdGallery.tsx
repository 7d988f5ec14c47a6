import { useContext, useState } from 'react';
import { FavoriteIcon } from '@/components/adCards/FavoriteIcon';
import { DeleteModal } from '@/components/dialogs/DeleteModal';
import { useAppDispatch } from '@/components/hooks/storeHooks';
import type { MenuOption } from '@/components/popupMenu/ZelMenu';
import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import { ANALYTIC_TYPE, ANALYTICS_LEAD } from '@/config/CommonEnums';
import { STATUS_ACTIONS_IDS } from '@/config/OwnerActionConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import { AdActionContext } from '@/ownerActions/AdActionContext';
import type { AdToDelete } from '@/ownerActions/ownerMenuOptions';
import { logAdEvent } from '@/services/logAdEvent';
import { runIfSignedIn } from '@/services/runAfterSignIn';
import { ReportAdPostActions } from '@/store/adReport/slice';
import { showAlertAsFlashMessage } from '@/utils/alertRequest';
import { openLink, shareAd } from '@/utils/linkOpeners';
import type { AdPageBaseProps, AdPageModel } from './AdPageModel';
import { logAdPageAction, useOwnerActions } from './adPageActions';
import { ImagesSwiper } from './ImagesSwiper';

type Props = AdPageBaseProps & { ad: AdPageModel };

/** The pictures of an ad, with the favourite and share buttons and a menu. Owners and buyers see different menus. */
export function AdGallery({ ad, ...props }: Props) {
  const { isDraft = false, isPreview = false, selfAd = false, publishAction } = props;
  const { isPreviewDetail: hidesBuyerButtons = false } = props;
  const dispatch = useAppDispatch();
  const [adToDelete, setAdToDelete] = useState<AdToDelete>();
  const [isDeleteDialogOpen, setDeleteDialogOpen] = useState(false);
  const { deleteAction } = useContext(AdActionContext);
  const askToDelete = (ownAd: AdToDelete) => {
    setAdToDelete(ownAd);
    setDeleteDialogOpen(true);
  };
  const { menuOptions, getAction } = useOwnerActions(ad, isDraft, askToDelete);

  const share = () => {
    void shareAd(ad.url, showAlertAsFlashMessage);
    logAdEvent(ad.backEnd, {
      type: ANALYTIC_TYPE.LEAD,
      lead: ANALYTICS_LEAD.SHARED_CLICK,
      url: NAVIGATION_SCREENS.detailedScreen,
      adId: Number(ad.id),
    });
    logAdPageAction(ad, ANALYTICS_EVENT_PARAM.SHARE);
  };
  const report = () => {
    dispatch(ReportAdPostActions.reportAdRequest({ entity_id: ad.id, zelNextCategory: ad.backEnd }));
    logAdPageAction(ad, ANALYTICS_EVENT_PARAM.REPORT);
  };
  const openWebSite = () => {
    void openLink(ad.url, showAlertAsFlashMessage);
    logAdPageAction(ad, ANALYTICS_EVENT_PARAM.WEBSITE);
  };
  const buyerMenu: MenuOption[] = [
    { title: t('common:reportAd'), action: () => runIfSignedIn(report) },
    { title: t('common:viewWebSite'), action: openWebSite },
  ];
  const deleteAd = () => {
    if (adToDelete) deleteAction(adToDelete);
    logAdPageAction(ad, ANALYTICS_EVENT_PARAM.DELETE);
  };

  const isNotOwner = !ad.actions.length && !selfAd && !isDraft;
  // The menu leaves out "Refresh", which has its own button over the pictures.
  const menu = isNotOwner ? buyerMenu : menuOptions.filter(({ id }) => id !== STATUS_ACTIONS_IDS.REFRESH);
  const isPublic = !ad.isSold && !isDraft && !ad.isUnpublished;
  // An ad gets its ID when it is saved for the first time.
  const isNew = isDraft || !Number(ad.id);
  const buttons = isPreview
    ? { publish: { title: t(isNew ? 'dropDownOptions:publish' : 'dropDownOptions:update'), action: publishAction } }
    : {
        refresh: getAction(STATUS_ACTIONS_IDS.REFRESH),
        share: isPublic && !hidesBuyerButtons ? share : undefined,
        menu,
      };
  return (
    <>
      <ImagesSwiper
        pictures={ad.pictures}
        swiperImages={ad.fullSizePictures.map((url) => ({ url }))}
        imageSizeContain={ad.isUncropped}
        {...buttons}
      >
        {!isDraft && !isPreview && !hidesBuyerButtons && (
          <FavoriteIcon
            key={`${ad.backEnd}${ad.id}`}
            fromSwiper
            adId={Number(ad.id)}
            categoryId={String(ad.categoryId ?? '')}
            zelNextCategory={ad.backEnd}
            isFavorite={ad.isFavorite}
          />
        )}
      </ImagesSwiper>
      <DeleteModal
        title={t('dropDownOptions:deleteTitle')}
        description={t(isDraft ? 'dropDownOptions:deleteDraft' : 'dropDownOptions:deleteDescription')}
        rightText={isDraft ? t('dropDownOptions:delete') : undefined}
        modalVisible={isDeleteDialogOpen}
        action={deleteAd}
        toggleModal={() => setDeleteDialogOpen(false)}
      />
    </>
  );
}
