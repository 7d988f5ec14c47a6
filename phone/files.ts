import { type Ask, SharedObject } from './network';
import type { Services } from './services';

type Upload = {
  httpMethod: string;
  /** 1 for a form with the file in it, else the file alone. */
  uploadType: number;
  headers?: Record<string, string>;
  fieldName?: string;
  mimeType?: string;
  parameters?: Record<string, string>;
};

/** Where copies lie that the system may clear. */
export const CACHE = 'file:///data/cache/';
const DOCUMENTS = 'file:///data/files/';
/** Where the picker lays pictures and films. */
export const PICKED = `${CACHE}ImagePicker/`;

/** The native side of expo-file-system. Nothing here can read a file without a promise. */
export function makeFileSystem({ files }: Services, ask: Ask) {
  const read = (uri: string) => {
    const file = files.get(uri);
    if (!file) throw new Error(`File '${uri}' does not exist`);
    return file;
  };

  const folders = new Set([CACHE, DOCUMENTS]);
  /** The native side makes a folder with its first file; the app has to create its own. */
  const isFolder = (uri: string) => folders.has(uri) || [...files.keys()].some((file) => file.startsWith(uri));

  class FileSystemFile extends SharedObject {
    constructor(public uri: string) {
      super();
    }
    validatePath() {}
    get exists() {
      return files.has(this.uri);
    }
    get size() {
      return files.get(this.uri)?.size ?? 0;
    }
    get type() {
      return files.get(this.uri)?.type ?? '';
    }
    text = async () => read(this.uri).text();
    bytes = async () => new Uint8Array(await read(this.uri).arrayBuffer());
    base64 = async () => Buffer.from(await this.bytes()).toString('base64');
    write(content: string | Uint8Array) {
      files.set(this.uri, new File([new Blob([content as BlobPart])], this.uri.split('/').at(-1)!));
    }
    create() {
      this.write('');
    }
    delete() {
      read(this.uri);
      files.delete(this.uri);
    }
    copySync(to: FileSystemFile) {
      const file = read(this.uri);
      if (to.exists) throw new Error('Destination already exists');
      if (!isFolder(to.uri.slice(0, to.uri.lastIndexOf('/') + 1))) throw new Error('Destination does not exist');
      files.set(to.uri, file);
    }
    moveSync(to: FileSystemFile) {
      this.copySync(to);
      this.delete();
      this.uri = to.uri;
    }
    copy = async (to: FileSystemFile) => this.copySync(to);
    move = async (to: FileSystemFile) => this.moveSync(to);
  }

  class FileSystemDirectory extends SharedObject {
    readonly uri: string;
    constructor(uri: string) {
      super();
      this.uri = uri.replace(/\/*$/, '/');
    }
    validatePath() {}
    get exists() {
      return isFolder(this.uri);
    }
    create() {
      folders.add(this.uri);
    }
    listAsRecords() {
      if (!this.exists) throw new Error(`Folder '${this.uri}' does not exist`);
      return [...files.keys()].filter((uri) => uri.startsWith(this.uri)).map((uri) => ({ isDirectory: false, uri }));
    }
    delete() {
      for (const { uri } of this.listAsRecords()) files.delete(uri);
      folders.delete(this.uri);
    }
  }

  class FileSystemUploadTask extends SharedObject {
    async start(url: string, { uri }: FileSystemFile, upload: Upload) {
      const file = read(uri);
      const { httpMethod, uploadType, headers = {}, fieldName, mimeType: type = file.type, parameters = {} } = upload;
      const form = new FormData();
      for (const [name, value] of Object.entries(parameters)) form.append(name, value);
      form.append(fieldName ?? file.name, new File([file], file.name, { type }));
      // The file alone goes out without its type, unless the headers name it.
      const bodyOf = () => (uploadType === 1 ? form : new Blob([file]));
      const reply = await ask(url, httpMethod, Object.entries(headers), bodyOf);
      this.emit('progress', { bytesSent: file.size, totalBytes: file.size });
      const body = new TextDecoder().decode(reply.content);
      return { status: reply.status, headers: Object.fromEntries(reply.headers), body };
    }
  }

  return {
    FileSystemFile,
    FileSystemDirectory,
    FileSystemUploadTask,
    cacheDirectory: CACHE,
    documentDirectory: DOCUMENTS,
  };
}
