import { beginInteraction } from '@/platform/interactions';

const runningTransitions = new Map<string, () => void>();

function endTransition({ target = '' }: { target?: string }) {
  runningTransitions.get(target)?.();
  runningTransitions.delete(target);
}

/** `screenListeners` of all stacks. They delay tasks of `runAfterInteractions` until a screen transition has ended. */
export const transitionListeners = {
  transitionStart(event: { target?: string }) {
    endTransition(event);
    runningTransitions.set(event.target ?? '', beginInteraction());
  },
  transitionEnd: endTransition,
};
