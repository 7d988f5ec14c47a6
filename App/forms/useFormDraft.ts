import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { AppState } from 'react-native';
import { AlertContext } from '@/components/alert/AlertProvider';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { CreateAdStateContext } from '@/forms/ads/createAdState';
import { t } from '@/i18n/translate';
import { UserInfoSelector } from '@/store/auth/selectors';
import { isDeepEqual } from '@/store/selectors/isDeepEqual';
import { getFormDraftKey } from './ads/adIdAndCategory';
import type { FormModel } from './FormModel';
import type { FormChanges } from './formChanges';
import { formDrafts } from './formDrafts';
import { getFiles } from './formSpec';

/**
 * Stores a form on the phone until it is sent or discarded, and restores it when the user opens it again, even after
 * the app was closed or the session has expired. Returns a function that deletes the stored form.
 */
export function useFormDraft(form: FormModel) {
  const { showAlert } = useContext(AlertContext);
  const { userInfo } = useAppSelector(UserInfoSelector);
  const ad = useContext(CreateAdStateContext);
  // Keep the id of the user who opened the form. When a session ends, the store is cleared before the form closes.
  const [formId] = useState(() => ({ user: userInfo?.uid, name: getFormDraftKey(ad) }));
  // Deletes the stored draft. If the form has no changes, the draft may not have been restored yet, so it is kept.
  const [deleteDraft] = useState(() => () => {
    if (form.isChanged) formDrafts.remove(formId);
  });

  const restoreChanges = useEffectEvent((changes: FormChanges) => {
    form.restore(changes);
    if (!form.isChanged) return;
    showAlert({
      title: t('alertZel:writtenBefore'),
      cancelBtn: t('alertZel:ok'),
      rightBtnText: t('alertZel:discardChanges'),
      action: () => form.reset(),
    });
  });
  useEffect(() => {
    let isMounted = true;
    let storedChanges: FormChanges = {};
    const storeChanges = () => {
      const { changes } = form;
      if (!isDeepEqual(changes, storedChanges)) formDrafts.scheduleSave(formId, form);
      storedChanges = changes;
    };
    // If the form starts with texts or pictures from the form of the previous sub-category, don't mix them with an older
    // draft. If it starts only with options, they stay unless there is such a draft.
    const initialEntries = Object.values(form.changes).map(({ to }) => to);
    if (initialEntries.some((value) => typeof value === 'string' || getFiles(value).length)) storeChanges();
    else
      void formDrafts.find(formId).then((changes) => {
        if (!isMounted) return;
        if (!changes) return storeChanges();
        if (initialEntries.length) form.reset();
        restoreChanges(changes);
      });
    const unsubscribe = form.subscribe(storeChanges);
    const appStateSubscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') formDrafts.saveNow();
    });
    return () => {
      isMounted = false;
      unsubscribe();
      appStateSubscription.remove();
      formDrafts.saveNow();
    };
  }, [form, formId]);
  return deleteDraft;
}
