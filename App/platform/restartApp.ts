import { reloadAppAsync } from 'expo';
import { storage } from './storage';

const RESTARTED_KEY = 'restarted';

export async function restartApp(): Promise<void> {
  await storage.set(RESTARTED_KEY, 'yes').catch(console.warn);
  reloadAppAsync('restart').catch((error) => console.error('Restart failed', error));
}

/**
 * Whether the app was started by `restartApp`. If so, ignore the launch link and notification that the system reports:
 * they were already handled before the restart.
 */
export async function wasRestarted(): Promise<boolean> {
  const isRestarted = (await storage.get(RESTARTED_KEY)) !== null;
  if (isRestarted) await storage.remove(RESTARTED_KEY);
  return isRestarted;
}
