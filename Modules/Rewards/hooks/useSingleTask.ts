import { useRef, useState } from 'react';
import { crashReports } from '@/platform/crashReports';

/**
 * Runs one task at a time: `const { busy, run } = useSingleTask()`. After a task that returns "done", no other task
 * runs.
 */
export function useSingleTask() {
  const isLocked = useRef(false);
  const [busy, setBusy] = useState(false);
  const run = async (task: () => Promise<unknown>) => {
    if (isLocked.current) return;
    isLocked.current = true;
    setBusy(true);
    const result = await task().catch(crashReports.record);
    isLocked.current = result === 'done';
    setBusy(false);
  };
  return { busy, run };
}
