import { useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { CreateAdParams } from '@/navigation/params';
import { formRequest } from '@/store/adDetail/requests';
import { type EditedAd, SelfAdDetailSelector } from '@/store/adDetail/selectors';

/** The ad that is edited, kept as it came: other ads may be opened above the form, and take its place in the store. */
export function useEditedAd(params: CreateAdParams): EditedAd | undefined {
  const { editId = '', isDraft = false, zelNextCategory = '' } = params;
  const dispatch = useAppDispatch();
  // An offer's own form asks for it.
  const isWanted = editId !== '' && Number(params.categoryId) !== CATEGORIES_IDS.ZelloraRewards;
  const { fetching, previewFetching, itemDetail } = useAppSelector((state) =>
    SelfAdDetailSelector(state, editId, zelNextCategory, isDraft),
  );
  const loading = fetching || previewFetching;
  const [load, setLoad] = useState<'wanted' | 'running' | 'done'>(loading ? 'running' : 'wanted');
  const [ad, keep] = useState<EditedAd>();
  if (load === 'wanted' && loading) setLoad('running');
  if (load === 'running' && !loading) {
    setLoad('done');
    keep(itemDetail);
  }

  useEffect(() => {
    // Whoever opened the form has asked already, as a rule.
    if (isWanted && load === 'wanted') dispatch(formRequest(params));
  }, [isWanted, params, load, dispatch]);
  return ad;
}
