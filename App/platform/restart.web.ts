import type * as phone from './restart';

export const restart: typeof phone.restart = async () => {
  if (typeof location !== 'undefined') location.reload();
};

/** After a reload a browser does not report the first link again, as phones do, so there is nothing to ignore. */
export const wasRestarted: typeof phone.wasRestarted = async () => false;
