import { type SendToBackend, SharedObject } from './network';
import type { Services } from './services';

type UploadOptions = {
  httpMethod: string;
  /** 1 for a multipart form that contains the file, 0 for the bare file. */
  uploadType: number;
  headers?: Record<string, string>;
  fieldName?: string;
  mimeType?: string;
  parameters?: Record<string, string>;
};

export const CACHE_FOLDER = 'file:///data/cache/';
const DOCUMENT_DIRECTORY = 'file:///data/files/';
export const PICKED_MEDIA_FOLDER = `${CACHE_FOLDER}ImagePicker/`;

/** Native side of expo-file-system. It can only read files asynchronously. */
export function createFileSystemModule({ files }: Services, sendToBackend: SendToBackend) {
  const getFile = (uri: string) => {
    const file = files.get(uri);
    if (!file) throw new Error(`File '${uri}' does not exist`);
    return file;
  };

  const folders = new Set([CACHE_FOLDER, DOCUMENT_DIRECTORY]);
  /** A folder exists once the app has created it, or a native module has put a file into it. */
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
    text = async () => getFile(this.uri).text();
    bytes = async () => new Uint8Array(await getFile(this.uri).arrayBuffer());
    base64 = async () => Buffer.from(await this.bytes()).toString('base64');
    write(content: string | Uint8Array) {
      files.set(this.uri, new File([new Blob([content as BlobPart])], this.uri.split('/').at(-1)!));
    }
    create() {
      this.write('');
    }
    delete() {
      getFile(this.uri);
      files.delete(this.uri);
    }
    copySync(target: FileSystemFile) {
      const file = getFile(this.uri);
      if (target.exists) throw new Error('Destination already exists');
      if (!isFolder(target.uri.slice(0, target.uri.lastIndexOf('/') + 1)))
        throw new Error('Destination does not exist');
      files.set(target.uri, file);
    }
    moveSync(target: FileSystemFile) {
      this.copySync(target);
      this.delete();
      this.uri = target.uri;
    }
    copy = async (target: FileSystemFile) => this.copySync(target);
    move = async (target: FileSystemFile) => this.moveSync(target);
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
    async start(url: string, { uri }: FileSystemFile, options: UploadOptions) {
      const file = getFile(uri);
      const { httpMethod, uploadType, headers = {}, fieldName, mimeType: type = file.type, parameters = {} } = options;
      const form = new FormData();
      for (const [name, value] of Object.entries(parameters)) form.append(name, value);
      form.append(fieldName ?? file.name, new File([file], file.name, { type }));
      // A bare file is sent without its content type, unless the headers set one.
      const getBody = () => (uploadType === 1 ? form : new Blob([file]));
      const response = await sendToBackend(url, httpMethod, Object.entries(headers), getBody);
      this.emit('progress', { bytesSent: file.size, totalBytes: file.size });
      const body = new TextDecoder().decode(response.content);
      return { status: response.status, headers: Object.fromEntries(response.headers), body };
    }
  }

  return {
    FileSystemFile,
    FileSystemDirectory,
    FileSystemUploadTask,
    cacheDirectory: CACHE_FOLDER,
    documentDirectory: DOCUMENT_DIRECTORY,
  };
}
