import { useRoute } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { ZELNP_PROPERTIES_IDS } from '@/config/PropertiesConstants';
import type { CreateAdParams, ScreenProps } from '@/navigation/params';
import type { Id } from '@/services/records/readers';
import { UserInfoSelector } from '@/store/auth/selectors';
import { CategorySelector } from '@/store/categories/selectors';
import { AgentUpdateContactLoaderSelector, ClassifiedCreateSelector } from '@/store/posting/selectors';
import { AdPostingActions, PropertiesAgentActions } from '@/store/posting/slice';
import { type AdPostingPayload, CreateAdActionContext, type CreateAdActions, CreateAdStateContext } from './adContexts';
import { adKindOf } from './adKind';
import { buildPostData } from './postData';
import { useEditedAd } from './useEditedAd';
import { usePostResult } from './usePostResult';
import { usePreview } from './usePreview';

/** Lies around all screens of the sell flow: it knows which ad is written, and posts it. */
export default function CreateAdProvider({ children }: { children: ReactNode }) {
  const { params = {} } = useRoute<ScreenProps<'SellStack'>['route']>();
  const dispatch = useAppDispatch();
  const { userInfo } = useAppSelector(UserInfoSelector);
  const { categoryField } = useAppSelector((state) => CategorySelector(state));
  // An edited ad is named to the form, which opens with the flow itself.
  const given: CreateAdParams = { ...params.params, ...params };
  const editedAd = useEditedAd(given);
  const kind = adKindOf(given, editedAd);
  const ad = { ...kind, editedAd, permission: useOwnPermission() };

  const [busy, setBusy] = useState(false);
  const isUpdatingAgent = useAppSelector(AgentUpdateContactLoaderSelector);
  const [wasUpdatingAgent, setWasUpdatingAgent] = useState(isUpdatingAgent);
  if (isUpdatingAgent !== wasUpdatingAgent) {
    setWasUpdatingAgent(isUpdatingAgent);
    if (!isUpdatingAgent) setBusy(false);
  }
  const previewAd = usePreview(kind, editedAd);
  const postingLoader = usePostResult(ad, () => setBusy(false));

  const post = (payload: AdPostingPayload, source: 'Form' | 'Preview', categoryId: Id = kind.categoryId ?? '') => {
    setBusy(true);
    dispatch(AdPostingActions.uploadAdFiles(payload, source, kind.zelNextCategory, categoryId));
  };
  const isProperty = ZELNP_PROPERTIES_IDS.includes(Number(kind.categoryId));
  const actions: CreateAdActions = {
    publishAd: (...given) => {
      const payload = given[1] === 'Preview' ? given[0] : buildPostData(given[0], kind, categoryField);
      const owner = payload.nid && !isProperty ? { author_id: userInfo?.uid } : {};
      post({ ...payload, ...owner }, given[1] ?? 'Form');
    },
    saveDraft: (values) => post({ ...buildPostData(values, kind, categoryField), is_draft: '1' }, 'Form', ''),
    previewAd,
    updateAgentContact: (contact) => {
      setBusy(true);
      dispatch(PropertiesAgentActions.updateAgentContactRequest(contact));
    },
  };
  return (
    <CreateAdStateContext value={{ ...ad, hookSpinner: postingLoader || busy, postingLoader }}>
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
