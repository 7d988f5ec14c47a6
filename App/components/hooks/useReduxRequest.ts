import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useRef, useState } from 'react';
import { t } from '@/i18n/translate';
import { addActionListener } from '@/store/actionListeners';
import { showErrorMessage } from '@/utils/flash';
import { useAppDispatch } from './storeHooks';

type ActionTypes = {
  success: string;
  failure?: string;
  /** Creates an action that removes the error from the store. Dispatched after a failure. */
  reset?: () => UnknownAction | undefined;
};

type SendOptions = {
  onSuccess?: (action: UnknownAction) => void;
  /** Called with the error message instead of showing it as a flash message. */
  onFailure?: (message: string, failure: UnknownAction) => void;
};

/**
 * Dispatches a request action and waits for its success or failure action. Until then, `busy` is true and further
 * requests are ignored. Errors are shown as flash messages.
 */
export function useReduxRequest({ success, failure, reset: createClearErrorAction }: ActionTypes) {
  const dispatch = useAppDispatch();
  const [busy, setBusy] = useState(false);
  const stopListening = useRef<() => void>(undefined);
  useEffect(() => () => stopListening.current?.(), []);

  const finish = () => {
    stopListening.current?.();
    stopListening.current = undefined;
    setBusy(false);
  };
  const send = (request: UnknownAction, { onSuccess, onFailure }: SendOptions = {}) => {
    if (stopListening.current) return;
    stopListening.current = addActionListener((action) => {
      if (action.type !== success && action.type !== failure) return;
      finish();
      if (action.type === success) return onSuccess?.(action);
      // The error is either a translation key, or a message to show unchanged.
      const error = String(action.error ?? '');
      const message = t([`alertZel:${error}`, error]);
      if (onFailure) onFailure(message, action);
      else showErrorMessage(message);
      // The error is shown only once, so it is removed from the store.
      const clearErrorAction = createClearErrorAction?.();
      if (clearErrorAction) dispatch(clearErrorAction);
    });
    setBusy(true);
    dispatch(request);
  };
  return { busy, send };
}
