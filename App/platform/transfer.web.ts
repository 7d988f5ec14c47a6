import type { FileBody, Send } from './transfer';

const isFile = (body: unknown) => typeof body === 'object';

export const send: Send = async ({ address, method, headers, body, timeout, signal }) => {
  const stop = new AbortController();
  // Here nothing tells whether a file still moves: the browser itself ends what is stuck.
  const timer = isFile(body) ? undefined : setTimeout(() => stop.abort(), timeout);
  signal?.addEventListener('abort', () => stop.abort());
  try {
    const reply = await fetch(address, { method, headers, body, signal: stop.signal });
    return { status: reply.status, text: await reply.text() };
  } catch {
    return stop.signal.aborted && !signal?.aborted ? 'late' : 'lost';
  } finally {
    clearTimeout(timer);
  }
};

export const fileBody: FileBody = async ({ uri, name = '', type = '' }) =>
  new File([await (await fetch(uri)).blob()], name, { type });
