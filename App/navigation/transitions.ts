import { beginInteraction } from '@/platform/interactions';

/** The functions that report the end of the running transitions, keyed by the route keys of the screens. */
const endFunctions = new Map<string, () => void>();

function endTransition({ target = '' }: { target?: string }) {
  endFunctions.get(target)?.();
  endFunctions.delete(target);
}

/** `screenListeners` of all stacks. They delay tasks of `runAfterInteractions` until a screen transition has ended. */
export const transitionListeners = {
  transitionStart(event: { target?: string }) {
    // The screen may reverse a transition that is still running.
    endTransition(event);
    endFunctions.set(event.target ?? '', beginInteraction());
  },
  transitionEnd: endTransition,
};
