export type RawHttpRequest = {
  address: string;
  method: string;
  headers: Headers;
  body?: string | FormData | Blob;
  /** In milliseconds. For file uploads, this is the maximum time without progress, not the total time. */
  timeout: number;
  signal?: AbortSignal;
};

const isFile = (body: unknown) => typeof body === 'object';

export type RawHttpResponse = { status: number; text: string };

/** Never rejects. Resolves to "late" after a timeout, and to "lost" if the request failed or was cancelled. */
export type SendHttpRequest = (transfer: RawHttpRequest) => Promise<RawHttpResponse | 'late' | 'lost'>;

export type LocalFile = { uri: string; name?: string; type?: string };

export type ToFileBody = (file: LocalFile) => Promise<Blob>;

// Uses `XMLHttpRequest`, because React Native's `fetch` reads a whole video into memory and can't send a file by URI.
export const sendHttpRequest: SendHttpRequest = ({ address, method, headers, body, timeout, signal }) => {
  return new Promise((resolve) => {
    const request = new XMLHttpRequest();
    request.open(method, address);
    headers.forEach((value, name) => void request.setRequestHeader(name, value));
    if (isFile(body)) abortWhenStalled(request, timeout);
    else request.timeout = timeout;
    signal?.addEventListener('abort', () => request.abort());
    // If the caller hasn't aborted the request, `abortWhenStalled` has, which counts as a timeout.
    request.onabort = () => resolve(signal?.aborted ? 'lost' : 'late');
    request.onload = () => resolve({ status: request.status, text: request.responseText });
    request.ontimeout = () => resolve('late');
    request.onerror = () => resolve('lost');
    request.send(body ?? null);
  });
};

/** Aborts a file upload if it makes no progress for `timeout` milliseconds. */
function abortWhenStalled(request: XMLHttpRequest, timeout: number) {
  let timer: ReturnType<typeof setTimeout>;
  const restartTimer = () => {
    clearTimeout(timer);
    timer = setTimeout(() => request.abort(), timeout);
  };
  restartTimer();
  request.upload.onprogress = restartTimer;
  request.onloadend = () => clearTimeout(timer);
}

// React Native uploads the file that this object describes. The cast is needed because the types only allow a `Blob`.
export const toFileBody: ToFileBody = async ({ uri, name, type }) => ({ uri, name, type }) as unknown as Blob;
