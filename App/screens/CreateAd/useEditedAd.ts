import { useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { CreateAdParams } from '@/navigation/params';
import { createEditableAdRequest } from '@/store/adDetail/requests';
import { type EditableAd, SelfAdDetailSelector } from '@/store/adDetail/selectors';

/**
 * Loads the edited ad, and returns it as it was then. The store may replace it when the user opens another ad on top of
 * the form.
 */
export function useEditedAd(params: CreateAdParams): EditableAd | undefined {
  const { editId = '', isDraft = false, zelNextCategory = '' } = params;
  const dispatch = useAppDispatch();
  // Offers have a form of their own, which loads them itself.
  const isNeeded = editId !== '' && Number(params.categoryId) !== CATEGORIES_IDS.ZelloraRewards;
  const { fetching, previewFetching, itemDetail } = useAppSelector((state) =>
    SelfAdDetailSelector(state, editId, zelNextCategory, isDraft),
  );
  const loading = fetching || previewFetching;
  const [loadState, setLoadState] = useState<'wanted' | 'running' | 'done'>(loading ? 'running' : 'wanted');
  const [ad, setAd] = useState<EditableAd>();
  if (loadState === 'wanted' && loading) setLoadState('running');
  if (loadState === 'running' && !loading) {
    setLoadState('done');
    setAd(itemDetail);
  }

  useEffect(() => {
    // Usually the screen that opened the form has already requested the ad. Then don't request it again.
    if (isNeeded && loadState === 'wanted') dispatch(createEditableAdRequest(params));
  }, [isNeeded, params, loadState, dispatch]);
  return ad;
}
