import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useAppDispatch } from '@/components/hooks/storeHooks';
import { FormSkeleton } from '@/forms/FormSkeleton';
import { t } from '@/i18n/translate';
import { RootNavigation } from '@/services/navigation';
import { runWhenScreenFocused } from '@/services/runWhenScreenFocused';
import { FORCE_REFETCH } from '../../store/OffersApi';
import { offerQueries } from '../../store/offerQueries';
import type { MerchantSubscription, OfferDetailRecord } from '../../store/records';
import { OfferForm } from './OfferForm';

export interface OfferFormData {
  offer?: OfferDetailRecord;
  plans: readonly MerchantSubscription[];
  agency: OfferDetailRecord['agency'];
}

/** Loads the merchant's plans and, if `editId` isn't 0, the offer to edit. Then it shows the form. */
export default function CreateOfferAdForm({ editId }: { editId: number }) {
  const isEditing = editId > 0;
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const [formData, setFormData] = useState<OfferFormData>();

  const loadPlans = () => {
    // For a new offer, the previous screen has already sent this request, so the cached response is used.
    const options = { forceRefetch: isEditing, subscribe: false };
    return dispatch(offerQueries.preCreate.initiate(undefined, options));
  };
  const loadOffer = () => dispatch(offerQueries.previewOffer.initiate({ offerId: editId }, FORCE_REFETCH));
  const load = useEffectEvent(async () => {
    const [merchant, edited] = await Promise.all([loadPlans(), isEditing ? loadOffer() : undefined]);
    const offer = edited?.isSuccess ? edited.data : undefined;
    // The error message is already visible, so only close the form.
    if (isEditing && !offer) return runWhenScreenFocused(navigation, RootNavigation.goBack);

    const { subscription: plans = [], user } = merchant.data ?? {};
    setFormData({ offer, plans, agency: user?.agency ?? offer?.agency ?? { agencyLogoUri: '' } });
  });
  useEffect(() => void load(), []);

  if (!formData) return <FormSkeleton title={t(isEditing ? 'offerForm:editOffer' : 'offerForm:createOffer')} />;
  return <OfferForm {...formData} />;
}
