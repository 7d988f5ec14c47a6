import { useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { CreateAdParams } from '@/navigation/params';
import { createLoadEditableAdAction } from '@/store/adDetail/loadAdActions';
import { type EditableAd, SelfAdDetailSelector } from '@/store/adDetail/selectors';

/** Loads the edited ad and keeps a copy of it, because the store replaces the ad when the user opens another one. */
export function useEditedAd(params: CreateAdParams): EditableAd | undefined {
  const { editId = '', isDraft = false, zelNextCategory = '' } = params;
  const dispatch = useAppDispatch();
  // The offer form loads the edited offer itself.
  const isNeeded = editId !== '' && Number(params.categoryId) !== CATEGORIES_IDS.ZelloraRewards;
  const { fetching, previewFetching, itemDetail } = useAppSelector((state) =>
    SelfAdDetailSelector(state, editId, zelNextCategory, isDraft),
  );
  const loading = fetching || previewFetching;
  // Usually, the screen that opened the form has already requested the ad.
  const [loadState, setLoadState] = useState<'wanted' | 'running' | 'done'>(loading ? 'running' : 'wanted');
  const [ad, setAd] = useState<EditableAd>();
  if (loadState === 'wanted' && loading) setLoadState('running');
  if (loadState === 'running' && !loading) {
    setLoadState('done');
    setAd(itemDetail);
  }

  useEffect(() => {
    if (isNeeded && loadState === 'wanted') dispatch(createLoadEditableAdAction(params));
  }, [isNeeded, params, loadState, dispatch]);
  return ad;
}
