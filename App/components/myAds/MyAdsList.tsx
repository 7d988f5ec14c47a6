import { type ComponentProps, useContext, useState } from 'react';
import { DeleteModal } from '@/components/dialogs/DeleteModal';
import { SearchHeaderInline } from '@/components/headers/SearchHeaderInline';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { Screen } from '@/components/Screen';
import { ResultsList } from '@/components/searchResults/ResultsList';
import { TextDefault } from '@/components/typography/TextDefault';
import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import type { AdSectionKey, ListingName } from '@/config/CommonEnums';
import { ListType } from '@/config/ScreenConstants';
import { useTranslation } from '@/i18n/translate';
import type { SellerDescriptor } from '@/navigation/params';
import { AdActionContext } from '@/ownerActions/AdActionContext';
import type { AskToDelete } from '@/ownerActions/OwnerMenu';
import { logAdAction } from '@/ownerActions/ownerEntries';
import { OwnerAdSelector } from '@/store/ownerAd/selectors';
import { Alignment } from '@/theme/alignment';
import { themedStyles } from '@/theme/themedStyles';
import { sectionTitle } from './sectionTitle';
import { useAdListingHook } from './useAdListingHook';

type Props = {
  sectionName: AdSectionKey;
  listingName: ListingName;
  /** Whose ads these are; without it, the user's own. */
  searchValues?: SellerDescriptor;
};

/** All ads of one section, to search through; owners act on theirs. */
export function MyAdsList(props: Props) {
  const { sectionName, listingName, searchValues = {} } = props;
  return <FullList {...props} {...useAdListingHook(searchValues, listingName, sectionName)} />;
}

type FullListProps = Props &
  Pick<ReturnType<typeof useAdListingHook>, 'search'> & {
    pages: Omit<ComponentProps<typeof ResultsList>, 'listType' | 'header'>;
    /** An action of the owner is on its way. */
    busy?: boolean;
  };

/** The same, wherever the ads come from. */
export function FullList({ sectionName, listingName, searchValues = {}, pages, search, busy = false }: FullListProps) {
  const { sellerAdsList = false, sellerName = '' } = searchValues;
  const { t } = useTranslation('myAdScreen');
  const styles = useStyle();
  const { deleteAction } = useContext(AdActionContext);
  const { fetching: isActing } = useAppSelector(OwnerAdSelector);
  const [asked, setAsked] = useState<Parameters<AskToDelete>>();
  const [isAsking, setAsking] = useState(false);

  const askToDelete: AskToDelete = (...which) => {
    setAsked(which);
    setAsking(true);
  };
  const remove = () => {
    if (!asked) return;
    const [ad, analytics] = asked;
    deleteAction(ad, analytics);
    logAdAction(ANALYTICS_EVENT_PARAM.DELETE, analytics);
  };
  const ads = sectionTitle(sectionName);
  const title = sellerAdsList ? t('sellerList', { sellerName, ads }) : t('ownList', { ads });
  const own = sellerAdsList ? {} : { listingName, askToDelete, hideFavourite: true };
  return (
    <Screen
      header={
        <SearchHeaderInline
          setSearchText={({ searchText }) => search(searchText)}
          clearAction={() => search('')}
          leftButtonStyle={Alignment.MRxSmall}
        />
      }
      busy={!sellerAdsList && (isActing || busy)}
    >
      <ResultsList
        {...pages}
        cards={pages.cards.map((card) => ({ hideFavourite: true, ...card, ...own }))}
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
          description={t(listingName === 'draft' ? 'deleteDraft' : 'deleteDescription')}
          modalVisible={isAsking}
          action={remove}
          toggleModal={() => setAsking(false)}
        />
      )}
    </Screen>
  );
}

const useStyle = themedStyles(() => ({
  title: { ...Alignment.MTsmall, ...Alignment.MBmedium },
}));
