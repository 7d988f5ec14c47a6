import { reloadAppAsync } from 'expo';
import { storage } from './storage';

const RESTARTED_KEY = 'restarted';

export async function restartApp(): Promise<void> {
  await storage.set(RESTARTED_KEY, 'yes').catch(console.warn);
  reloadAppAsync('restart').catch((error) => console.error('Restart failed', error));
}

/**
 * Returns true once after `restartApp`. The system then reports the launch link and notification again, although the
 * app has already handled them.
 */
export async function wasRestarted(): Promise<boolean> {
  const isRestarted = (await storage.get(RESTARTED_KEY)) !== null;
  if (isRestarted) await storage.remove(RESTARTED_KEY);
  return isRestarted;
}
