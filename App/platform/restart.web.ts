import type * as phone from './restart';

export const restart: typeof phone.restart = async () => {
  if (typeof location !== 'undefined') location.reload();
};

/** A browser names nothing twice. */
export const wasRestarted: typeof phone.wasRestarted = async () => false;
