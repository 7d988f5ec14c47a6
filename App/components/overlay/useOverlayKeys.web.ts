import { type ComponentRef, type RefObject, useEffect } from 'react';
import type { View } from 'react-native';

const STEPS: Record<string, number> = { ArrowDown: 1, ArrowUp: -1 };

function moveFocus(step: number) {
  const panel = document.activeElement?.closest('[aria-modal]');
  const entries = [...(panel?.querySelectorAll<HTMLElement>('[tabindex="0"]') ?? [])];
  const at = entries.findIndex((entry) => entry.matches(':focus'));
  entries.at((Math.max(at, step < 0 ? 0 : -1) + step) % entries.length)?.focus();
}

/** Keyboards enter an open menu, go through it with the arrows, and leave it with Escape. */
export function useOverlayKeys(panel: RefObject<ComponentRef<typeof View> | null>, onClose: () => void) {
  useEffect(() => panel.current?.focus(), [panel]);
  useEffect(() => {
    const listen = (event: KeyboardEvent) => {
      const step = STEPS[event.key];
      if (!step && event.key !== 'Escape') return;
      event.stopPropagation();
      event.preventDefault();
      if (step) moveFocus(step);
      else onClose();
    };
    document.addEventListener('keydown', listen, true);
    return () => document.removeEventListener('keydown', listen, true);
  }, [onClose]);
}
