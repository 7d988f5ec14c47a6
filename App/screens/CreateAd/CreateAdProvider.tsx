import { CommonActions, useRoute } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { isPropertyCategory } from '@/config/PropertiesConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { getAdIdAndCategory } from '@/forms/ads/adIdAndCategory';
import { CreateAdStateContext } from '@/forms/ads/createAdState';
import type { CreateAdParams, RootStackParams, ScreenProps } from '@/navigation/params';
import { RootNavigation } from '@/services/navigation';
import type { Id } from '@/services/records/schema';
import type { AdPayload } from '@/store/posting/payload';
import { AdPostingSelector, ClassifiedCreateSelector } from '@/store/posting/selectors';
import { AdPostingActions, PropertiesAgentActions } from '@/store/posting/slice';
import { type AdCreationActions, CreateAdActionContext } from './createAdActions';
import { useEditedAd } from './useEditedAd';
import { useHandlePostingResult } from './useHandlePostingResult';

/** Wraps all screens of the sell flow. Provides the ad that is being written, and posts it. */
export default function CreateAdProvider({ children }: { children: ReactNode }) {
  const { params = {} } = useRoute<ScreenProps<'SellStack'>['route']>();
  const dispatch = useAppDispatch();
  // To edit an ad, the sell flow opens directly on its form, and the form's parameters are nested in `params.params`.
  const formParams: CreateAdParams = { ...params.params, ...params };
  const editedAd = useEditedAd(formParams);
  const target = getAdIdAndCategory(formParams, editedAd);
  const permission = useFormPermission();
  const ad = { ...target, editedAd, permission: isPropertyCategory(target.categoryId) ? permission : null };

  const [hasSent, setHasSent] = useState(false);
  const isPosting = useHandlePostingResult(ad, hasSent, () => setHasSent(false));
  // After posting, a dialog may ask the user how to continue. The ad must not be posted again while it is open.
  const { isPosted } = useAppSelector(AdPostingSelector);

  const post = (payload: AdPayload, source: 'Form' | 'Preview', categoryId: Id = target.categoryId ?? '') => {
    if (isPosted) return;
    setHasSent(true);
    dispatch(AdPostingActions.uploadAdFiles(payload, source, target.zelNextCategory, categoryId));
  };
  const actions: AdCreationActions = {
    publishAd: (payload, source = 'Form') => post(payload, source),
    // Only the main site has drafts, and it doesn't need the id of the top-level category.
    saveDraft: (payload) => post({ ...payload, is_draft: '1' }, 'Form', ''),
    // Dispatch to the root navigator. Navigating through the sell flow's route would replace the route's parameters,
    // which identify the ad.
    previewAd: (itemDetail, previewData) =>
      RootNavigation.dispatch(
        CommonActions.navigate(NAVIGATION_SCREENS.previewAdScreen, {
          itemDetail,
          previewData,
        } satisfies RootStackParams['PreviewAdScreen']),
      ),
    updateAgentContact: (contact) => dispatch(PropertiesAgentActions.updateAgentContactRequest(contact, permission)),
  };
  const isSent = isPosting || hasSent;
  return (
    <CreateAdStateContext value={{ ...ad, hookSpinner: isSent && !isPosted, postingLoader: isPosting, isSent }}>
      <CreateAdActionContext value={actions}>{children}</CreateAdActionContext>
    </CreateAdStateContext>
  );
}

/**
 * Returns the user's permission to post the form's type of property. When the user selects another type, the previous
 * permission stays until the new one has been granted.
 */
function useFormPermission() {
  const { fetching, properties } = useAppSelector(ClassifiedCreateSelector);
  const [permission, setPermission] = useState(properties);
  if (properties && !fetching && properties !== permission) setPermission(properties);
  return permission;
}
