import { crashReports } from '@/platform/crashReports';
import { persistedFiles } from '@/platform/persistedFiles';
import { storage } from '@/platform/storage';
import type { FormFile } from '@/services/records/posting';
import type { Id } from '@/services/records/schema';
import { isPlainObject } from '@/services/requestParams';
import type { FormModel } from './FormModel';
import type { FieldChange, FormChanges } from './formChanges';
import { getFiles } from './formSpec';
import { isEmptyValue } from './validateField';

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

/** Whether `formId` identifies this form, or all forms of its user. */
const isFormWithId = (form: FormId, { user, name }: FormId) =>
  String(form.user) === String(user) && (name === undefined || form.name === name);

const withoutForm = <Form extends FormId>(forms: readonly Form[], formId: FormId) =>
  forms.filter((form) => !isFormWithId(form, formId));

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

/** Stores the forms, and deletes the copied files that none of them needs any more. */
async function writeForms(forms: readonly StoredForm[]) {
  const storedForms = forms.slice(0, MAX_FORMS);
  await storage.set(STORAGE_KEY, JSON.stringify(storedForms));
  const files = storedForms.flatMap(({ changes }) => Object.values(changes).flatMap(({ to }) => getFiles(to)));
  const copiedFiles = files.filter(({ uri }) => uri?.startsWith(COPIED_FILE_PREFIX));
  await persistedFiles.deleteAllExcept(copiedFiles.map(({ uri = '' }) => uri.slice(COPIED_FILE_PREFIX.length)));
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

type GetUri = (uri: string) => Promise<string | undefined>;

/** Replaces the URIs of files that haven't been uploaded yet. Removes files for which `getNewUri` returns undefined. */
async function replaceFileUris(changes: FormChanges, getNewUri: GetUri): Promise<FormChanges> {
  const newChanges: Record<string, FieldChange> = {};
  for (const [fieldName, { from, to }] of Object.entries(changes)) {
    const newFiles = await Promise.all(getFiles(to).map((file) => replaceFileUri(file, getNewUri)));
    const remainingFiles = newFiles.filter((file) => !!file);
    const newValue = Array.isArray(to) ? remainingFiles : remainingFiles[0];
    const containsFiles = newFiles.length > 0;
    newChanges[fieldName] = { from, to: containsFiles ? newValue : to };
  }
  return newChanges;
}

async function replaceFileUri(file: FormFile, getNewUri: GetUri): Promise<FormFile | undefined> {
  const isUploaded = Boolean(file.id);
  if (isUploaded || !file.uri) return file;
  const uri = await getNewUri(file.uri).catch((error) => void crashReports.record(error));
  return uri ? { ...file, uri } : undefined;
}

/** Whether the user would lose something without these changes. In a new form, emptied fields are nothing to restore. */
const containsEntries = (changes: FormChanges, isEditing: boolean) =>
  Object.values(changes).some(({ to }) => isEditing || !isEmptyValue(to));

let unsaved: readonly (FormId & { form: FormModel })[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;

/** Stores unfinished forms on the phone, so that the user can continue them later. */
export const formDrafts = {
  find: (formId: FormId) =>
    runInSequence(async () => {
      const found = (await readForms()).find((storedForm) => isFormWithId(storedForm, formId));
      return (
        found && replaceFileUris(found.changes, (uri) => persistedFiles.find(uri.slice(COPIED_FILE_PREFIX.length)))
      );
    }),

  /** Stores the form within a second. Further changes in that second are stored with it. */
  scheduleSave(formId: FormId, form: FormModel) {
    unsaved = [...withoutForm(unsaved, formId), { ...formId, form }];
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
        const others = withoutForm(await readForms(), formId);
        const isWorthRestoring = containsEntries(changes, form.state.isEditing);
        await writeForms(isWorthRestoring ? [{ ...formId, changes }, ...others] : others);
      });
    unsaved = [];
  },

  remove(formId: FormId) {
    unsaved = withoutForm(unsaved, formId);
    // First store the pending changes of other forms. Dropping this form deletes all files that no stored form uses,
    // and the other forms may need them.
    formDrafts.saveNow();
    void runInSequence(async () => writeForms(withoutForm(await readForms(), formId)));
  },
};
