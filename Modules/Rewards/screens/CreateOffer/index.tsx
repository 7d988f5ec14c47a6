import { useNavigation } from '@react-navigation/native';
import { skipToken } from '@reduxjs/toolkit/query';
import { useEffect, useState } from 'react';
import { FormSkeleton } from '@/forms/FormSkeleton';
import { t } from '@/i18n/translate';
import { RootNavigation } from '@/services/navigation';
import { runWhenScreenFocused } from '@/services/runWhenScreenFocused';
import { offerQueries } from '../../store/offerQueries';
import type { OfferDetailRecord } from '../../store/offers';
import type { MerchantSubscription } from '../../store/records';
import { OfferForm } from './OfferForm';

export interface OfferFormData {
  offer?: OfferDetailRecord;
  plans: readonly MerchantSubscription[];
  agency: OfferDetailRecord['agency'];
}

export default function CreateOfferAdForm({ editId }: { editId: number }) {
  const navigation = useNavigation();
  // For a new offer, the screen before this one has already sent this request, so the cached response is used.
  const merchant = offerQueries.preCreate.useQuery(undefined, { refetchOnMountOrArgChange: editId > 0 });
  const edited = offerQueries.previewOffer.useQuery(editId ? { offerId: editId } : skipToken, {
    refetchOnMountOrArgChange: true,
  });
  const [formData, setFormData] = useState<OfferFormData>();
  // When an offer is edited, the first render only has cached responses, which may be out of date. Wait until both
  // queries have sent their requests.
  const [hasRequested, setRequested] = useState(!editId);
  useEffect(() => setRequested(true), []);
  const hasLoadedAll =
    hasRequested &&
    !merchant.isUninitialized &&
    !merchant.isFetching &&
    (!editId || edited.isSuccess) &&
    !edited.isFetching;
  if (!formData && hasLoadedAll) {
    const { subscription: plans = [], user } = merchant.data ?? {};
    setFormData({ offer: edited.data, plans, agency: user?.agency ?? edited.data?.agency ?? { agencyLogoUri: '' } });
  }

  const hasFailed = hasRequested && edited.isError && !formData;
  useEffect(() => {
    // The error message is already visible, so only close the form.
    if (hasFailed) runWhenScreenFocused(navigation, RootNavigation.goBack);
  }, [hasFailed, navigation]);
  if (!formData) return <FormSkeleton title={t(editId ? 'offerForm:editOffer' : 'offerForm:createOffer')} />;
  return <OfferForm {...formData} />;
}
