import { CommonActions, useRoute } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { isProperty } from '@/config/PropertiesConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { adKindOf } from '@/forms/ads/adKind';
import { CreateAdStateContext } from '@/forms/ads/writtenAd';
import type { CreateAdParams, RootStackParams, ScreenProps } from '@/navigation/params';
import { RootNavigation } from '@/services/navigation';
import type { Id } from '@/services/records/readers';
import type { AdPayload } from '@/store/posting/payload';
import { AdPostingSelector, ClassifiedCreateSelector } from '@/store/posting/selectors';
import { AdPostingActions, PropertiesAgentActions } from '@/store/posting/slice';
import { CreateAdActionContext, type CreateAdActions } from './adContexts';
import { useEditedAd } from './useEditedAd';
import { usePostResult } from './usePostResult';

/** Lies around all screens of the sell flow: it knows which ad is written, and posts it. */
export default function CreateAdProvider({ children }: { children: ReactNode }) {
  const { params = {} } = useRoute<ScreenProps<'SellStack'>['route']>();
  const dispatch = useAppDispatch();
  // An edited ad is named to the form, which opens with the flow itself.
  const given: CreateAdParams = { ...params.params, ...params };
  const editedAd = useEditedAd(given);
  const kind = adKindOf(given, editedAd);
  const permission = useOwnPermission();
  const ad = { ...kind, editedAd, permission: isProperty(kind.categoryId) ? permission : null };

  const [busy, setBusy] = useState(false);
  const postingLoader = usePostResult(ad, busy, () => setBusy(false));
  // The user is asked how to go on.
  const { isPosted } = useAppSelector(AdPostingSelector);

  const post = (payload: AdPayload, source: 'Form' | 'Preview', categoryId: Id = kind.categoryId ?? '') => {
    if (isPosted) return;
    setBusy(true);
    dispatch(AdPostingActions.uploadAdFiles(payload, source, kind.zelNextCategory, categoryId));
  };
  const actions: CreateAdActions = {
    publishAd: (payload, source = 'Form') => post(payload, source),
    saveDraft: (payload) => post({ ...payload, is_draft: '1' }, 'Form', ''),
    // Asked from the open form: the flow's own route, which says what is being written, must keep its parameters.
    previewAd: (itemDetail, previewData) =>
      RootNavigation.dispatch(
        CommonActions.navigate(NAVIGATION_SCREENS.previewAdScreen, {
          itemDetail,
          previewData,
        } satisfies RootStackParams['PreviewAdScreen']),
      ),
    updateAgentContact: (contact) => dispatch(PropertiesAgentActions.updateAgentContactRequest(contact, permission)),
  };
  const isSent = postingLoader || busy;
  return (
    <CreateAdStateContext value={{ ...ad, hookSpinner: isSent && !isPosted, postingLoader, isSent }}>
      <CreateAdActionContext value={actions}>{children}</CreateAdActionContext>
    </CreateAdStateContext>
  );
}

/** While another type of property is asked for, and when it is refused, the form keeps what holds for its own. */
function useOwnPermission() {
  const { fetching, properties } = useAppSelector(ClassifiedCreateSelector);
  const [own, setOwn] = useState(properties);
  if (properties && !fetching && properties !== own) setOwn(properties);
  return own;
}
