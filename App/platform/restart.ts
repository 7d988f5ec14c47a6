import { reloadAppAsync } from 'expo';

export function restart(): void {
  reloadAppAsync('restart').catch((error) => console.error('Restart failed', error));
}
