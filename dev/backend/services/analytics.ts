import { Hono } from 'hono';
import { getObjectProperty } from '@/utils/ValueHelpers';
import type { MarketData } from '../market';
import { HttpError, parseBody } from '../request';

type Tree = { [key: string]: Tree | string };

/** Parses form fields such as `body[0][index][_id]=7` into nested objects. */
function parseNestedForm(form: URLSearchParams): Tree {
  // Objects without a prototype: in others, a key such as "__proto__" would have a special meaning.
  const root: Tree = Object.create(null);
  for (const [name, value] of form) {
    const path = name.split(/[[\]]+/).filter(Boolean);
    const lastKey = path.pop() ?? '';
    let node = root;
    for (const key of path) {
      const existing = node[key];
      const child: Tree = typeof existing === 'object' ? existing : Object.create(null);
      node[key] = child;
      node = child;
    }
    node[lastKey] = value;
  }
  return root;
}

/** The list is sent as JSON text, as an array, or as an object with the keys 0, 1, 2 and so on. */
function parseList(body: unknown): unknown[] {
  const list: unknown = typeof body === 'string' ? JSON.parse(body) : body;
  return Object.values(Object(list));
}

/** The in-house analytics server. It receives a list in which each header is followed by its document. */
export const analytics = (market: MarketData) =>
  new Hono().post('/index.php', async (c) => {
    const payload = await parseBody(c);
    const fields = payload instanceof URLSearchParams ? parseNestedForm(payload) : payload;
    if (!getObjectProperty(fields, 'token')) throw new HttpError(422, 'The token is missing.');
    const entries = parseList(getObjectProperty(fields, 'body'));
    for (let index = 0; index + 1 < entries.length; index += 2)
      market.analytics.push({ header: entries[index], document: entries[index + 1] });
    return c.json({});
  });
