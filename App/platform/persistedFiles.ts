import { Directory, File, Paths } from 'expo-file-system';

/** Stores permanent copies of picked files, because the system may delete the originals from the cache. */
export type PersistedFiles = {
  /** Copies the file if there is no copy yet. Returns the name to pass to `find`. */
  save(uri: string): Promise<string>;
  /** Returns the copy's URI, or undefined if it no longer exists. */
  find(name: string): Promise<string | undefined>;
  deleteAllExcept(names: readonly string[]): Promise<void>;
};

/** An app update may change this folder's path, so the app only stores the names of the files in it. */
const getFolder = () => new Directory(Paths.document, 'picked');

export const persistedFiles: PersistedFiles = {
  // The pickers give each file a unique name, so the copy can have the same name.
  async save(uri) {
    const original = new File(uri);
    getFolder().create({ intermediates: true, idempotent: true });
    const copy = new File(getFolder(), original.name);
    try {
      if (!copy.exists) await original.copy(copy);
    } catch (error) {
      // Delete an incomplete copy, because `copy.exists` would accept it next time.
      if (copy.exists) copy.delete();
      throw error;
    }
    return copy.name;
  },
  async find(name) {
    const copy = new File(getFolder(), name);
    return copy.exists ? copy.uri : undefined;
  },
  async deleteAllExcept(names) {
    if (!getFolder().exists) return;
    for (const file of getFolder().list()) if (!names.includes(file.name)) file.delete();
  },
};
