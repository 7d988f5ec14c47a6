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
  // The form of a property has a request of its own. If the detail screen is still loading the same property, don't wait
  // for that: its response removes the form's data from the store.
  const isLoading = previewFetching || (fetching && zelNextCategory !== 'properties');
  // Usually, the screen that opened the form has already requested the ad.
  const [request, setRequest] = useState<'notSent' | 'running' | 'finished'>(isLoading ? 'running' : 'notSent');
  const [ad, setAd] = useState<EditableAd>();

  useEffect(() => {
    if (!isNeeded || request !== 'notSent') return;
    const loadAction = createLoadEditableAdAction(params);
    if (loadAction) dispatch(loadAction);
  }, [isNeeded, params, request, dispatch]);
  // The store only tells whether a request is running. It has finished when it was running before and no longer is.
  if (request === 'notSent' && isLoading) setRequest('running');
  if (request === 'running' && !isLoading) {
    setRequest('finished');
    setAd(itemDetail);
  }
  return ad;
}
