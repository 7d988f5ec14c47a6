import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { AppState } from 'react-native';
import { AlertContext } from '@/components/alert/AlertProvider';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { CreateAdStateContext } from '@/forms/ads/writtenAd';
import { t } from '@/i18n/translate';
import { UserInfoSelector } from '@/store/auth/selectors';
import { isEqual } from '@/store/selectors/isEqual';
import { formName } from './ads/adKind';
import type { Changes } from './changes';
import type { Form } from './Form';
import { keptForms } from './keptForms';

/**
 * Stores a form on the phone until it is sent or discarded, and restores it when the user opens it again, even after
 * the app was closed or the session has expired. Returns a function that deletes the stored form.
 */
export function useKeptForm(form: Form) {
  const { showAlert } = useContext(AlertContext);
  const { userInfo } = useAppSelector(UserInfoSelector);
  const ad = useContext(CreateAdStateContext);
  // Read the user only once: when a session ends, the store is cleared before the form closes.
  const [formId] = useState(() => ({ user: userInfo?.uid, name: formName(ad) }));
  // A form without changes may not have been restored yet, so don't delete what is stored.
  const [drop] = useState(() => () => {
    if (form.isChanged) keptForms.drop(formId);
  });

  const restoreChanges = useEffectEvent((changes: Changes) => {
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
    let storedChanges: Changes = {};
    const storeChanges = () => {
      const { changes } = form;
      if (!isEqual(changes, storedChanges)) keptForms.keep(formId, form);
      storedChanges = changes;
    };
    // A form that took over values from another sub-category isn't mixed with an older one from the storage.
    if (form.isChanged) storeChanges();
    else
      void keptForms.find(formId).then((changes) => {
        if (isMounted && changes) restoreChanges(changes);
      });
    const unsubscribe = form.subscribe(storeChanges);
    const appStateSubscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') keptForms.keepNow();
    });
    return () => {
      isMounted = false;
      unsubscribe();
      appStateSubscription.remove();
      keptForms.keepNow();
    };
  }, [form, formId]);
  return drop;
}
