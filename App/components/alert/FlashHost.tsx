import { useEffect, useState } from 'react';
import { type FlashMessage, hostFlashMessages } from '@/utils/flash';
import { FlashBar } from './FlashBar';

const SHOWN_FOR = 4000;

type Shown = { id: number; flash: FlashMessage };

const idAfter = (last: Shown | undefined, { message }: FlashMessage) =>
  last?.flash.message === message ? last.id : (last?.id ?? 0) + 1;

/**
 * Shows one message at a time below the status bar; a newer one takes the place of the older. Without a network many
 * requests fail with one text: its bar stays, and does not come in again.
 */
export function FlashHost() {
  const [shown, setShown] = useState<Shown>();

  useEffect(() => hostFlashMessages((flash) => setShown((last) => ({ id: idAfter(last, flash), flash }))), []);
  useEffect(() => {
    if (!shown) return;
    const timer = setTimeout(() => setShown(undefined), SHOWN_FOR);
    return () => {
      clearTimeout(timer);
      shown.flash.onHide?.();
    };
  }, [shown]);

  return shown ? <FlashBar key={shown.id} {...shown.flash} onPress={() => setShown(undefined)} /> : null;
}
