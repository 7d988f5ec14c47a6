import { useRef, useState } from 'react';
import { crashReports } from '@/platform/crashReports';

/**
 * Runs one async task at a time. Calls of `run` are ignored while a task is running, and also after a task has returned
 * "done", so that a form can't be sent twice.
 */
export function useExclusiveTask() {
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
