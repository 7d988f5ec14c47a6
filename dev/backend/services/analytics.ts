import { Hono } from 'hono';
import type { Market } from '../market';
import { bodyOf } from '../request';

type Tree = { [key: string]: Tree | string };

/** A form's `body[0][index][_id]=7` as the records that it was written from. */
function treeOf(form: URLSearchParams): Tree {
  const root: Tree = Object.create(null);
  for (const [name, value] of form) {
    const path = name.split(/[[\]]+/).filter(Boolean);
    const last = path.pop() ?? '';
    let at = root;
    for (const step of path) {
      const next = at[step];
      const inside: Tree = typeof next === 'object' ? next : Object.create(null);
      at[step] = inside;
      at = inside;
    }
    at[last] = value;
  }
  return root;
}

function listOf(body: unknown): unknown[] {
  if (typeof body === 'string') return listOf(JSON.parse(body));
  return typeof body === 'object' && body !== null ? Object.values(body) : [];
}

/** The in-house index takes headers and documents in turn. It asks for no sign-in and never refuses. */
export const analytics = (market: Market) =>
  new Hono().post('/index.php', async (c) => {
    const sent = await bodyOf(c);
    const { body } = (sent instanceof URLSearchParams ? treeOf(sent) : (sent ?? {})) as { body?: unknown };
    const parts = listOf(body);
    for (let at = 0; at + 1 < parts.length; at += 2)
      market.analytics.push({ header: parts[at], document: parts[at + 1] });
    return c.json({});
  });
