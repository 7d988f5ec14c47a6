import { reloadAppAsync } from 'expo';
import { storage } from './storage';

const RESTARTED_KEY = 'restarted';

export async function restart(): Promise<void> {
  await storage.set(RESTARTED_KEY, 'yes').catch(console.warn);
  reloadAppAsync('restart').catch((error) => console.error('Restart failed', error));
}

/** Whether `restart` started the app. The launch link and notification then belong to the previous start. */
export async function wasRestarted(): Promise<boolean> {
  const isRestarted = (await storage.get(RESTARTED_KEY)) !== null;
  if (isRestarted) await storage.remove(RESTARTED_KEY);
  return isRestarted;
}
