import { useContext, useState } from 'react';
import { DeleteModal } from '@/components/dialogs/DeleteModal';
import { SearchHeaderInline } from '@/components/headers/SearchHeaderInline';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { ScreenLayout } from '@/components/ScreenLayout';
import { type AdPages, PagedAdList } from '@/components/searchResults/PagedAdList';
import { TextDefault } from '@/components/typography/TextDefault';
import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import type { AdListKind, AdSectionKey } from '@/config/CommonEnums';
import { ListType } from '@/config/ScreenConstants';
import { useTranslation } from '@/i18n/translate';
import type { SellerAdsQuery } from '@/navigation/params';
import { AdActionContext } from '@/ownerActions/AdActionContext';
import type { AskToDelete } from '@/ownerActions/OwnerActionsMenu';
import { logAdAction } from '@/ownerActions/ownerMenuOptions';
import type { AdListSection } from '@/store/adLists';
import { OwnerAdSelector } from '@/store/ownerAd/selectors';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { translateSectionName } from './translateSectionName';
import { useAdListingHook } from './useAdListingHook';

type Props = {
  sectionName: AdSectionKey;
  listingName: AdListKind;
  /** The seller whose ads are listed. Without it, the list shows the user's own ads. */
  searchValues?: SellerAdsQuery;
};

/** Searchable list of all ads in one section, such as "Cars". Owners get a menu of actions for their ads. */
export function MyAdsList(props: Props & { sectionName: AdListSection }) {
  const { sectionName, listingName, searchValues = {} } = props;
  return <MyAdsListView {...props} {...useAdListingHook(searchValues, listingName, sectionName)} />;
}

type ViewProps = Props & {
  pages: AdPages;
  /** Called with the submitted text, which is empty after a tap on "Clear". */
  search: (text: string) => void;
  busy?: boolean;
};

/** The presentational part of `MyAdsList`, also used for the user's offers in Zellora Rewards. */
export function MyAdsListView({ sectionName, listingName, searchValues = {}, pages, search, busy = false }: ViewProps) {
  const { sellerAdsList = false, sellerName = '' } = searchValues;
  const { t } = useTranslation('myAdScreen');
  const styles = useStyle();
  const { deleteAction } = useContext(AdActionContext);
  const { fetching: isActing } = useAppSelector(OwnerAdSelector);
  const [pendingDeletion, setPendingDeletion] = useState<Parameters<AskToDelete>>();
  const [isConfirming, setConfirming] = useState(false);

  const askToDelete: AskToDelete = (...deletionArgs) => {
    setPendingDeletion(deletionArgs);
    setConfirming(true);
  };
  const deleteAd = () => {
    if (!pendingDeletion) return;
    const [ad, analytics] = pendingDeletion;
    deleteAction(ad, analytics);
    logAdAction(ANALYTICS_EVENT_PARAM.DELETE, analytics);
  };
  const sectionLabel = translateSectionName(sectionName);
  const title = sellerAdsList
    ? t('sellerList', { sellerName, ads: sectionLabel })
    : t('ownList', { ads: sectionLabel });
  const ownerProps = sellerAdsList ? {} : { listingName, askToDelete };
  return (
    <ScreenLayout
      header={
        <SearchHeaderInline
          setSearchText={({ searchText }) => search(searchText)}
          clearAction={() => search('')}
          // Erasing the text shows the whole list again, like "Clear".
          inputProps={{ RNInputProps: { onChange: ({ nativeEvent }) => !nativeEvent.text && search('') } }}
          leftButtonStyle={Alignment.MRxSmall}
        />
      }
      busy={!sellerAdsList && (isActing || busy)}
    >
      <PagedAdList
        {...pages}
        // Only the offers of a seller can be saved here: they set `hideFavourite` to false.
        cards={pages.cards.map((card) => ({ hideFavourite: true, ...card, ...ownerProps }))}
        listType={ListType.list}
        header={
          pages.cards.length ? (
            <TextDefault H5 semiBold role="heading" style={styles.title}>
              {title}
            </TextDefault>
          ) : undefined
        }
      />
      {!sellerAdsList && (
        <DeleteModal
          title={t('deleteTitle')}
          description={t('deleteDescription')}
          modalVisible={isConfirming}
          action={deleteAd}
          toggleModal={() => setConfirming(false)}
        />
      )}
    </ScreenLayout>
  );
}

const useStyle = createStyleHook(() => ({
  title: { ...Alignment.MTsmall, ...Alignment.MBmedium },
}));
