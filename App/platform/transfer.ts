export type Transfer = {
  address: string;
  method: string;
  headers: Headers;
  body?: string | FormData | Blob;
  /** In milliseconds. */
  timeout: number;
};

export type Answer = { status: number; text: string };

/** Sends one request; "late" when the time ran out, "lost" when no answer can come. Never rejects. */
export type Send = (transfer: Transfer) => Promise<Answer | 'late' | 'lost'>;

export type LocalFile = { uri: string; name?: string; type?: string };

/** A picked file as the body of a request or a part of a form. */
export type FileBody = (file: LocalFile) => Promise<Blob>;

// The phone's `fetch` would read a whole video into memory, and takes no file by its address.
export const send: Send = ({ address, method, headers, body, timeout }) =>
  new Promise((resolve) => {
    const request = new XMLHttpRequest();
    request.open(method, address);
    headers.forEach((value, name) => void request.setRequestHeader(name, value));
    request.timeout = timeout;
    request.onload = () => resolve({ status: request.status, text: request.responseText });
    request.ontimeout = () => resolve('late');
    request.onerror = () => resolve('lost');
    request.send(body ?? null);
  });

// React Native reads the file itself from a record that names it; the shared types know only a browser's blobs.
export const fileBody: FileBody = async ({ uri, name, type }) => ({ uri, name, type }) as unknown as Blob;
