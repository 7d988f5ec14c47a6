import { expect, it } from 'vitest';
import { openApp } from './app';

it('opens', async () => {
  const app = await openApp();
  await app.picture('start');
  expect(app.faults).toEqual([]);
});
