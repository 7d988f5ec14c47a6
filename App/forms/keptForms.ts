import { crashReports } from '@/platform/crashReports';
import { keptFiles } from '@/platform/keptFiles';
import { storage } from '@/platform/storage';
import { isRecord } from '@/services/params';
import type { Id } from '@/services/records/readers';
import type { Change, Changes } from './changes';
import type { Form } from './Form';
import { filesOf } from './formSpec';

/** One form of a user; all of them without its name. */
interface Which {
  user: Id | undefined;
  name?: string;
}
interface KeptForm extends Which {
  changes: Changes;
}

const ENTRY = 'forms';
const MOST = 10;
/** A user who types costs one write a second. */
const PAUSE = 1000;
/** Before the name of a copied file. */
const COPY = 'copy:';

const notOf = (which: Which) => (one: Which) =>
  String(one.user) !== String(which.user) || (which.name !== undefined && one.name !== which.name);

async function stored(): Promise<readonly KeptForm[]> {
  const text = await storage.get(ENTRY);
  try {
    const forms: KeptForm[] = JSON.parse(text ?? '[]');
    return forms.filter(({ changes }) => isRecord(changes));
  } catch (error) {
    crashReports.record(error);
    return [];
  }
}

async function store(forms: readonly KeptForm[]) {
  const text = JSON.stringify(forms.slice(0, MOST));
  await storage.set(ENTRY, text);
  await keptFiles.keepOnly([...text.matchAll(new RegExp(`"${COPY}([^"]+)"`, 'g'))].map(([, name = '']) => name));
}

let last: Promise<unknown> = Promise.resolve();

/** Writes run one after another, so that each sees the result of the last. One that fails stops no other. */
function inTurn<Result>(task: () => Promise<Result>) {
  const result = last.then(task).catch((error) => void crashReports.record(error));
  last = result;
  return result;
}

/** The same changes with their files in other places; a file without one is left out. */
async function withFiles(changes: Changes, place: (address: string) => Promise<string | undefined>): Promise<Changes> {
  const moved = async ({ from, to }: Change): Promise<Change> => {
    const files = filesOf(to).map(async (file) => {
      if (file.id || !file.uri) return file;
      const uri = await place(file.uri).catch((error) => void crashReports.record(error));
      return uri ? { ...file, uri } : [];
    });
    if (!files.length) return { from, to };
    const placed = (await Promise.all(files)).flat();
    return { from, to: Array.isArray(to) ? placed : placed[0] };
  };
  const entries = Object.entries(changes).map(async ([name, change]) => [name, await moved(change)] as const);
  return Object.fromEntries(await Promise.all(entries));
}

let unsaved: readonly (Which & { form: Form })[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;

/** What users have written and neither sent nor given up, on the phone. */
export const keptForms = {
  find: (which: Which) =>
    inTurn(async () => {
      const kept = (await stored()).find((one) => !notOf(which)(one));
      return kept && withFiles(kept.changes, (address) => keptFiles.find(address.slice(COPY.length)));
    }),

  /** Keeps what is written in a form, a moment later. */
  keep(which: Which, form: Form) {
    unsaved = [...unsaved.filter(notOf(which)), { ...which, form }];
    timer ??= setTimeout(keptForms.keepNow, PAUSE);
  },

  keepNow() {
    clearTimeout(timer);
    timer = undefined;
    for (const { form, ...which } of unsaved)
      void inTurn(async () => {
        const changes = await withFiles(form.changes, async (address) => COPY + (await keptFiles.keep(address)));
        const others = (await stored()).filter(notOf(which));
        await store(Object.keys(changes).length ? [{ ...which, changes }, ...others] : others);
      });
    unsaved = [];
  },

  drop(which: Which) {
    unsaved = unsaved.filter(notOf(which));
    // Another form may have taken over its files.
    keptForms.keepNow();
    void inTurn(async () => store((await stored()).filter(notOf(which))));
  },
};
