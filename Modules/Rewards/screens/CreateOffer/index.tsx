import { useNavigation } from '@react-navigation/native';
import { skipToken } from '@reduxjs/toolkit/query';
import { useEffect, useState } from 'react';
import { LoadingForm } from '@/forms/LoadingForm';
import { t } from '@/i18n/translate';
import { RootNavigation } from '@/services/navigation';
import { whenInSight } from '@/services/whenInSight';
import { offerQueries } from '../../store/offerQueries';
import type { OfferDetailRecord } from '../../store/offers';
import type { MerchantSubscription } from '../../store/records';
import { OfferForm } from './OfferForm';

/** What an offer is written with; the form starts once it is known, so that nothing is filled in twice. */
export interface OfferStart {
  /** The offer that is edited. */
  offer?: OfferDetailRecord;
  plans: readonly MerchantSubscription[];
  agency: OfferDetailRecord['agency'];
}

/** A merchant writes an offer, or changes one of his. */
export default function CreateOfferAdForm({ editId }: { editId: number }) {
  const navigation = useNavigation();
  // Who may write a new offer has been asked on the way here.
  const merchant = offerQueries.preCreate.useQuery(undefined, { refetchOnMountOrArgChange: editId > 0 });
  const edited = offerQueries.previewOffer.useQuery(editId ? { offerId: editId } : skipToken, {
    refetchOnMountOrArgChange: true,
  });
  const [start, setStart] = useState<OfferStart>();
  // Until the first effects have run, these are the answers of an earlier visit, from before the last change.
  const [isAsked, setAsked] = useState(!editId);
  useEffect(() => setAsked(true), []);
  const hasAll =
    isAsked && !merchant.isUninitialized && !merchant.isFetching && (!editId || edited.isSuccess) && !edited.isFetching;
  if (!start && hasAll) {
    const { subscription: plans = [], user } = merchant.data ?? {};
    setStart({ offer: edited.data, plans, agency: user?.agency ?? edited.data?.agency ?? { agencyLogoUri: '' } });
  }

  const isLost = isAsked && edited.isError && !start;
  useEffect(() => {
    // The message has been shown.
    if (isLost) whenInSight(navigation, RootNavigation.goBack);
  }, [isLost, navigation]);
  if (!start) return <LoadingForm title={t(editId ? 'offerForm:editOffer' : 'offerForm:createOffer')} />;
  return <OfferForm {...start} />;
}
