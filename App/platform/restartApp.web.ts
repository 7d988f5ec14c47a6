import type * as phone from './restartApp';

export const restartApp: typeof phone.restartApp = async () => {
  if (typeof location !== 'undefined') location.reload();
};

/** Always false, because browsers don't report the link of the previous launch again after a reload. */
export const wasRestarted: typeof phone.wasRestarted = async () => false;
