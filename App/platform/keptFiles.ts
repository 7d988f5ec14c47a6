import { Directory, File, Paths } from 'expo-file-system';

/** Copies of picked files. The originals lie in a cache, which the system may clear at any time. */
export type KeptFiles = {
  /** Copies a file, once, and gives the name under which it is found again. */
  keep(address: string): Promise<string>;
  /** Where the copy lies in this run; nothing if it is gone. */
  find(name: string): Promise<string | undefined>;
  /** Deletes all others. */
  keepOnly(names: readonly string[]): Promise<void>;
};

/** An update of the app may move it: only the names in it last. */
const folder = () => new Directory(Paths.document, 'picked');

export const keptFiles: KeptFiles = {
  // Pickers give each file a name of its own.
  async keep(address) {
    const original = new File(address);
    folder().create({ intermediates: true, idempotent: true });
    const copy = new File(folder(), original.name);
    try {
      if (!copy.exists) await original.copy(copy);
    } catch (error) {
      // A copy that failed half way must not count as the picture.
      if (copy.exists) copy.delete();
      throw error;
    }
    return copy.name;
  },
  async find(name) {
    const copy = new File(folder(), name);
    return copy.exists ? copy.uri : undefined;
  },
  async keepOnly(names) {
    if (!folder().exists) return;
    for (const file of folder().list()) if (!names.includes(file.name)) file.delete();
  },
};
