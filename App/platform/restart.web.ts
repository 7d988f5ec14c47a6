import type * as phone from './restart';

export const restart: typeof phone.restart = () => {
  if (typeof location !== 'undefined') location.reload();
};
