import type { FileBody, Send } from './transfer';

export const send: Send = async ({ address, method, headers, body, timeout }) => {
  const stop = new AbortController();
  const timer = setTimeout(() => stop.abort(), timeout);
  try {
    const reply = await fetch(address, { method, headers, body, signal: stop.signal });
    return { status: reply.status, text: await reply.text() };
  } catch {
    return stop.signal.aborted ? 'late' : 'lost';
  } finally {
    clearTimeout(timer);
  }
};

export const fileBody: FileBody = async ({ uri, name = '', type = '' }) =>
  new File([await (await fetch(uri)).blob()], name, { type });
