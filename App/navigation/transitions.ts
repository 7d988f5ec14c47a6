import { beginInteraction } from '@/platform/interactions';

const moving = new Map<string, () => void>();

function end({ target = '' }: { target?: string }) {
  moving.get(target)?.();
  moving.delete(target);
}

/** `screenListeners` of every stack: work that can wait does so until its screens have come to rest. */
export const transitionListeners = {
  transitionStart(event: { target?: string }) {
    end(event);
    moving.set(event.target ?? '', beginInteraction());
  },
  transitionEnd: end,
};
