import { expect, test, vi } from 'vitest';
import { crashReports } from '@/platform/crashReports';
import { persistedFiles } from '@/platform/persistedFiles';
import { storage } from '@/platform/storage';
import { FormModel } from './FormModel';
import { formDrafts } from './formDrafts';

vi.spyOn(persistedFiles, 'deleteAllExcept').mockResolvedValue();

const config = { path: [], isEditing: false, lockedFields: [] };

function write(name: string, title: string) {
  const form = new FormModel([], config, () => undefined);
  form.change('title', title);
  formDrafts.scheduleSave({ user: 1, name }, form);
  formDrafts.saveNow();
}
const read = async (name: string, user = 1) => (await formDrafts.find({ user, name }))?.title?.to;

test('the ten newest forms are stored, separately for each user', async () => {
  for (let index = 0; index <= 10; index += 1) write(`${index}`, `Sofa ${index}`);
  write('1', 'Blue sofa');
  expect(await Promise.all(['0', '1', '10'].map((name) => read(name)))).toEqual([undefined, 'Blue sofa', 'Sofa 10']);
  expect(await read('1', 2)).toBeUndefined();
  formDrafts.remove({ user: 2 });
  expect(await read('1')).toBe('Blue sofa');
  formDrafts.remove({ user: 1 });
  expect(await read('1')).toBeUndefined();
});

test.each([
  { isEditing: false, stored: undefined },
  { isEditing: true, stored: { from: 'Sofa', to: '' } },
])('emptied fields are stored only for an existing ad: $isEditing', async ({ isEditing, stored }) => {
  const formId = { user: 1, name: 'emptied' };
  write(formId.name, 'Earlier draft');
  const form = new FormModel([], { ...config, isEditing }, () => undefined);
  form.fill({ title: 'Sofa' });
  form.change('title', '');
  formDrafts.scheduleSave(formId, form);
  formDrafts.saveNow();
  expect((await formDrafts.find(formId))?.title).toEqual(stored);
});

test('forms can be stored again after the storage was damaged or full', async () => {
  const reports = vi.spyOn(crashReports, 'record').mockReturnValue();
  await storage.set('forms', '[{"user":1,"name":"sofa"},{"us');
  expect(await read('sofa')).toBeUndefined();
  const failingSet = vi.spyOn(storage, 'set').mockRejectedValueOnce(new Error('Full'));
  write('sofa', 'Green sofa');
  expect(await read('sofa')).toBeUndefined();
  write('sofa', 'Green sofa');
  expect(await read('sofa')).toBe('Green sofa');
  expect(failingSet).toHaveBeenCalledTimes(2);
  expect(reports).toHaveBeenCalledWith(new Error('Full'));
});

test('files are restored from a copy, uploaded ones from their address, and those without a copy are left out', async () => {
  vi.spyOn(persistedFiles, 'save').mockImplementation(async (uri) => `copy of ${uri}`);
  vi.spyOn(persistedFiles, 'find').mockImplementation(async (name) =>
    /lost/.test(name) ? undefined : `file:///${name}`,
  );
  const formId = { user: 1, name: 'files' };
  const form = new FormModel([], config, () => undefined);
  const uploaded = { id: '7', uri: 'https://media.example/7.jpg' };
  form.change('images', [uploaded, { uri: 'new.jpg', name: 'new.jpg' }, { uri: 'lost.jpg' }]);
  form.change('cv', { uri: 'cv.pdf' });
  formDrafts.scheduleSave(formId, form);
  formDrafts.saveNow();
  const { images, cv } = (await formDrafts.find(formId)) ?? {};
  expect(images?.to).toEqual([uploaded, { uri: 'file:///copy of new.jpg', name: 'new.jpg' }]);
  expect(cv?.to).toEqual({ uri: 'file:///copy of cv.pdf' });
  expect(persistedFiles.deleteAllExcept).toHaveBeenLastCalledWith([
    'copy of new.jpg',
    'copy of lost.jpg',
    'copy of cv.pdf',
  ]);
});
