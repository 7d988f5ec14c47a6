import { expect, test, vi } from 'vitest';
import { crashReports } from '@/platform/crashReports';
import { persistedFiles } from '@/platform/persistedFiles';
import { storage } from '@/platform/storage';
import { FormModel } from './FormModel';
import { formDrafts } from './formDrafts';

vi.spyOn(persistedFiles, 'keepOnly').mockResolvedValue();

const facts = { path: [], isEditing: false, locked: [] };

function write(name: string, title: string) {
  const form = new FormModel([], facts, () => undefined);
  form.change('title', title);
  formDrafts.keep({ user: 1, name }, form);
  formDrafts.keepNow();
}
const read = async (name: string, user = 1) => (await formDrafts.find({ user, name }))?.title?.to;

test('the ten newest forms are stored, separately for each user', async () => {
  for (let at = 0; at <= 10; at += 1) write(`${at}`, `Sofa ${at}`);
  write('1', 'Blue sofa');
  expect(await Promise.all(['0', '1', '10'].map((name) => read(name)))).toEqual([undefined, 'Blue sofa', 'Sofa 10']);
  expect(await read('1', 2)).toBeUndefined();
  formDrafts.drop({ user: 2 });
  expect(await read('1')).toBe('Blue sofa');
  formDrafts.drop({ user: 1 });
  expect(await read('1')).toBeUndefined();
});

test('forms can be stored again after the storage was damaged or full', async () => {
  const reports = vi.spyOn(crashReports, 'record').mockReturnValue();
  await storage.set('forms', '[{"user":1,"name":"sofa"},{"us');
  expect(await read('sofa')).toBeUndefined();
  const full = vi.spyOn(storage, 'set').mockRejectedValueOnce(new Error('Full'));
  write('sofa', 'Green sofa');
  expect(await read('sofa')).toBeUndefined();
  write('sofa', 'Green sofa');
  expect(await read('sofa')).toBe('Green sofa');
  expect(full).toHaveBeenCalledTimes(2);
  expect(reports).toHaveBeenCalledWith(new Error('Full'));
});
