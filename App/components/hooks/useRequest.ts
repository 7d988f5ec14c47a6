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
  onSuccess?: (answer: UnknownAction) => void;
  /** Takes the failure out of the store, once the user has read it. */
  reset?: () => UnknownAction;
};

/**
 * One request at a time from a screen, which is busy until the answer comes and hears no other's. A failure shows as a
 * message; what the screen holds stays as it is.
 */
export function useRequest({ success, failure, onSuccess, reset }: Settings) {
  const dispatch = useAppDispatch();
  const [busy, setBusy] = useState(false);
  const stop = useRef<() => void>(undefined);
  useEffect(() => () => stop.current?.(), []);

  const end = () => {
    stop.current?.();
    stop.current = undefined;
    setBusy(false);
  };
  /** The request can wait (ms) until the screen has shown that it is busy; it goes out even if the screen is left. */
  const send = (request: UnknownAction, wait = 0) => {
    if (stop.current) return;
    stop.current = hearAnswers((answer) => {
      if (answer.type !== success && answer.type !== failure) return;
      end();
      if (answer.type === success) return onSuccess?.(answer);
      const error = String(answer.error);
      showErrorMessage(t([`alertZel:${error}`, error]), () => reset && dispatch(reset()));
    });
    setBusy(true);
    if (wait) setTimeout(() => dispatch(request), wait);
    else dispatch(request);
  };
  return { busy, send };
}
