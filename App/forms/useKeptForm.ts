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
 * Keeps what is written in a form until it is sent or given up. The same form has it again when it is opened next, also
 * after the phone has ended the app, or the session has run out. Returns what drops it.
 */
export function useKeptForm(form: Form) {
  const { showAlert } = useContext(AlertContext);
  const { userInfo } = useAppSelector(UserInfoSelector);
  const ad = useContext(CreateAdStateContext);
  // When a session ends, the store loses the user before the form closes.
  const [which] = useState(() => ({ user: userInfo?.uid, name: formName(ad) }));
  // A form without changes may not have got back yet what is kept for it.
  const [drop] = useState(() => () => {
    if (form.isChanged) keptForms.drop(which);
  });

  const giveBack = useEffectEvent((changes: Changes) => {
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
    let isOpen = true;
    let written: Changes = {};
    const note = () => {
      const { changes } = form;
      if (!isEqual(changes, written)) keptForms.keep(which, form);
      written = changes;
    };
    // What has come along from another type of ad is not mixed with an older ad of this one.
    if (form.isChanged) note();
    else
      void keptForms.find(which).then((changes) => {
        if (isOpen && changes) giveBack(changes);
      });
    const stop = form.subscribe(note);
    const leaving = AppState.addEventListener('change', (state) => {
      if (state !== 'active') keptForms.keepNow();
    });
    return () => {
      isOpen = false;
      stop();
      leaving.remove();
      keptForms.keepNow();
    };
  }, [form, which]);
  return drop;
}
