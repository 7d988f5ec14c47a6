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
  const [drop] = useState(() => () => keptForms.drop(which));

  const giveBack = useEffectEvent((changes: Changes) => {
    form.restore(changes);
    showAlert({
      title: t('alertZel:writtenBefore'),
      cancelBtn: t('alertZel:ok'),
      rightBtnText: t('adForm:clearAll'),
      action: () => form.reset(),
    });
  });
  useEffect(() => {
    let isOpen = true;
    void keptForms.find(which).then((changes) => {
      if (isOpen && changes) giveBack(changes);
    });
    let written: Changes = {};
    const note = () => {
      const { changes } = form;
      if (!isEqual(changes, written)) keptForms.keep(which, form);
      written = changes;
    };
    // What was written for another type of ad has come along.
    note();
    const stop = form.subscribe(note);
    const leaving = AppState.addEventListener('change', (state) => {
      if (state !== 'active') keptForms.keepNow();
    });
    return () => {
      isOpen = false;
      stop();
      leaving.remove();
    };
  }, [form, which]);
  return drop;
}
