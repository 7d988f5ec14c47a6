import { useRef, useState } from 'react';
import { crashReports } from '@/platform/crashReports';

/** One task at a time, and none after one that answers "done": `const { busy, run } = useBusy()`. */
export function useBusy() {
  const locked = useRef(false);
  const [busy, setBusy] = useState(false);
  const run = async (task: () => Promise<unknown>) => {
    if (locked.current) return;
    locked.current = true;
    setBusy(true);
    const end = await task().catch(crashReports.record);
    locked.current = end === 'done';
    setBusy(false);
  };
  return { busy, run };
}
