import type * as phone from './restart';

export const restart: typeof phone.restart = async () => {
  if (typeof location !== 'undefined') location.reload();
};

/** Always false, because browsers don't report the link of the previous launch again after a reload. */
export const wasRestarted: typeof phone.wasRestarted = async () => false;
