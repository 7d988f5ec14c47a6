import { crashReports } from '@/platform/crashReports';
import { persistedFiles } from '@/platform/persistedFiles';
import { storage } from '@/platform/storage';
import type { Id } from '@/services/records/schema';
import { isPlainObject } from '@/services/requestParams';
import type { FormModel } from './FormModel';
import type { FieldChange, FormChanges } from './formChanges';
import { getFiles } from './formSpec';

/** Identifies one form of a user. Without `name`, it matches all of the user's forms. */
interface FormId {
  user: Id | undefined;
  name?: string;
}
interface StoredForm extends FormId {
  changes: FormChanges;
}

const STORAGE_KEY = 'forms';
const MAX_FORMS = 10;
/** Limits the writes to one per second while the user is typing. */
const SAVE_DELAY_MS = 1000;
const COPIED_FILE_PREFIX = 'copy:';

const isOtherThan = (formId: FormId) => (storedForm: FormId) =>
  String(storedForm.user) !== String(formId.user) || (formId.name !== undefined && storedForm.name !== formId.name);

async function readForms(): Promise<readonly StoredForm[]> {
  const text = await storage.get(STORAGE_KEY);
  try {
    const forms: StoredForm[] = JSON.parse(text ?? '[]');
    return forms.filter(({ changes }) => isPlainObject(changes));
  } catch (error) {
    crashReports.record(error);
    return [];
  }
}

async function writeForms(forms: readonly StoredForm[]) {
  const text = JSON.stringify(forms.slice(0, MAX_FORMS));
  await storage.set(STORAGE_KEY, text);
  await persistedFiles.deleteAllExcept(
    [...text.matchAll(new RegExp(`"${COPIED_FILE_PREFIX}([^"]+)"`, 'g'))].map(([, name = '']) => name),
  );
}

let lastTask: Promise<unknown> = Promise.resolve();

/**
 * Runs storage tasks one after another, so that each sees the result of the previous one. A failed task doesn't stop
 * the next one.
 */
function runInSequence<Result>(task: () => Promise<Result>) {
  const result = lastTask.then(task).catch((error) => void crashReports.record(error));
  lastTask = result;
  return result;
}

/** Replaces the URIs of files that haven't been uploaded yet. Removes files for which `getUri` returns undefined. */
async function replaceFileUris(
  changes: FormChanges,
  getUri: (uri: string) => Promise<string | undefined>,
): Promise<FormChanges> {
  const replaceUris = async ({ from, to }: FieldChange): Promise<FieldChange> => {
    const files = getFiles(to).map(async (file) => {
      if (file.id || !file.uri) return file;
      const uri = await getUri(file.uri).catch((error) => void crashReports.record(error));
      return uri ? { ...file, uri } : [];
    });
    if (!files.length) return { from, to };
    const filesWithUris = (await Promise.all(files)).flat();
    return { from, to: Array.isArray(to) ? filesWithUris : filesWithUris[0] };
  };
  const entries = Object.entries(changes).map(async ([name, change]) => [name, await replaceUris(change)] as const);
  return Object.fromEntries(await Promise.all(entries));
}

let unsaved: readonly (FormId & { form: FormModel })[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;

/** Stores unfinished forms on the phone, so that the user can continue them later. */
export const formDrafts = {
  find: (formId: FormId) =>
    runInSequence(async () => {
      const found = (await readForms()).find((storedForm) => !isOtherThan(formId)(storedForm));
      return (
        found && replaceFileUris(found.changes, (uri) => persistedFiles.find(uri.slice(COPIED_FILE_PREFIX.length)))
      );
    }),

  /** Stores the form within a second. Further changes in that second are stored with it. */
  scheduleSave(formId: FormId, form: FormModel) {
    unsaved = [...unsaved.filter(isOtherThan(formId)), { ...formId, form }];
    timer ??= setTimeout(formDrafts.saveNow, SAVE_DELAY_MS);
  },

  saveNow() {
    clearTimeout(timer);
    timer = undefined;
    for (const { form, ...formId } of unsaved)
      void runInSequence(async () => {
        const changes = await replaceFileUris(
          form.changes,
          async (uri) => COPIED_FILE_PREFIX + (await persistedFiles.save(uri)),
        );
        const others = (await readForms()).filter(isOtherThan(formId));
        await writeForms(Object.keys(changes).length ? [{ ...formId, changes }, ...others] : others);
      });
    unsaved = [];
  },

  remove(formId: FormId) {
    unsaved = unsaved.filter(isOtherThan(formId));
    // First store the pending changes of other forms. Dropping this form deletes all files that no stored form uses,
    // and the other forms may need them.
    formDrafts.saveNow();
    void runInSequence(async () => writeForms((await readForms()).filter(isOtherThan(formId))));
  },
};
