import { reloadAppAsync } from 'expo';
import { storage } from './storage';

const MARK = 'restarted';

export async function restart(): Promise<void> {
  await storage.set(MARK, 'yes').catch(console.warn);
  reloadAppAsync('restart').catch((error) => console.error('Restart failed', error));
}

/** Whether this run began with `restart`; the phone then still names the link or notification that opened the app before. */
export async function wasRestarted(): Promise<boolean> {
  const isMarked = (await storage.get(MARK)) !== null;
  if (isMarked) await storage.remove(MARK);
  return isMarked;
}
