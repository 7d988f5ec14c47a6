import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useRef, useState } from 'react';
import { t } from '@/i18n/translate';
import { hearAnswers } from '@/store/answers';
import { showErrorMessage } from '@/utils/flash';
import { useAppDispatch } from './storeHooks';

type Settings = {
  /** The types of the actions in which the request ends. */
  success: string;
  failure?: string;
  /** Takes the failure out of the store. */
  reset?: () => UnknownAction | undefined;
};

type Sending = {
  onSuccess?: (answer: UnknownAction) => void;
  /** Tells the failure in place of the message. */
  onFailure?: (message: string, failure: UnknownAction) => void;
};

/**
 * One request at a time from a screen, which is busy until the answer comes and hears no other's. A failure shows as a
 * message; what the screen holds stays as it is.
 */
export function useRequest({ success, failure, reset }: Settings) {
  const dispatch = useAppDispatch();
  const [busy, setBusy] = useState(false);
  const stop = useRef<() => void>(undefined);
  useEffect(() => () => stop.current?.(), []);

  const end = () => {
    stop.current?.();
    stop.current = undefined;
    setBusy(false);
  };
  const send = (request: UnknownAction, { onSuccess, onFailure }: Sending = {}) => {
    if (stop.current) return;
    stop.current = hearAnswers((answer) => {
      if (answer.type !== success && answer.type !== failure) return;
      end();
      if (answer.type === success) return onSuccess?.(answer);
      const error = String(answer.error ?? '');
      const message = t([`alertZel:${error}`, error]);
      if (onFailure) onFailure(message, answer);
      else showErrorMessage(message);
      const clean = reset?.();
      if (clean) dispatch(clean);
    });
    setBusy(true);
    dispatch(request);
  };
  return { busy, send };
}
