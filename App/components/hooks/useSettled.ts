import { useEffect, useState } from 'react';
import { afterInteractions } from '@/platform/interactions';

/** False until the screen has come in, for what would keep it from moving smoothly. */
export function useSettled() {
  const [settled, setSettled] = useState(false);
  useEffect(() => afterInteractions(() => setSettled(true)), []);
  return settled;
}
