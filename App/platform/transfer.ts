export type Transfer = {
  address: string;
  method: string;
  headers: Headers;
  body?: string | FormData | Blob;
  /** In milliseconds. A file may take longer, as long as something of it moves in this time. */
  timeout: number;
  /** Calls the rest off. */
  signal?: AbortSignal;
};

const isFile = (body: unknown) => typeof body === 'object';

export type Answer = { status: number; text: string };

/** Sends one request; "late" when the time ran out, "lost" when no answer can come. Never rejects. */
export type Send = (transfer: Transfer) => Promise<Answer | 'late' | 'lost'>;

export type LocalFile = { uri: string; name?: string; type?: string };

/** A picked file as the body of a request or a part of a form. */
export type FileBody = (file: LocalFile) => Promise<Blob>;

// The phone's `fetch` would read a whole video into memory, and takes no file by its address.
export const send: Send = ({ address, method, headers, body, timeout, signal }) =>
  new Promise((resolve) => {
    const request = new XMLHttpRequest();
    request.open(method, address);
    headers.forEach((value, name) => void request.setRequestHeader(name, value));
    if (isFile(body)) giveUpWhenStuck(request, timeout);
    else request.timeout = timeout;
    signal?.addEventListener('abort', () => request.abort());
    request.onabort = () => resolve(signal?.aborted ? 'lost' : 'late');
    request.onload = () => resolve({ status: request.status, text: request.responseText });
    request.ontimeout = () => resolve('late');
    request.onerror = () => resolve('lost');
    request.send(body ?? null);
  });

function giveUpWhenStuck(request: XMLHttpRequest, patience: number) {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    clearTimeout(timer);
    timer = setTimeout(() => request.abort(), patience);
  };
  wait();
  request.upload.onprogress = wait;
  request.onloadend = () => clearTimeout(timer);
}

// React Native reads the file itself from a record that names it; the shared types know only a browser's blobs.
export const fileBody: FileBody = async ({ uri, name, type }) => ({ uri, name, type }) as unknown as Blob;
