import type { SendHttpRequest, ToFileBody } from './sendHttpRequest';

const isFile = (body: unknown) => typeof body === 'object';

export const sendHttpRequest: SendHttpRequest = async ({ address, method, headers, body, timeout, signal }) => {
  const controller = new AbortController();
  // Files have no timeout, because `fetch` reports no upload progress. The browser itself ends stalled uploads.
  const timer = isFile(body) ? undefined : setTimeout(() => controller.abort(), timeout);
  signal?.addEventListener('abort', () => controller.abort());
  try {
    const response = await fetch(address, { method, headers, body, signal: controller.signal });
    return { status: response.status, text: await response.text() };
  } catch {
    return controller.signal.aborted && !signal?.aborted ? 'late' : 'lost';
  } finally {
    clearTimeout(timer);
  }
};

export const toFileBody: ToFileBody = async ({ uri, name = '', type = '' }) =>
  new File([await (await fetch(uri)).blob()], name, { type });
