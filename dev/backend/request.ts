import type { Context } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import type { Person } from './data/people';
import { key, type Market, type Vertical } from './market';
import { ownerOf } from './tokens';
import { type Language, type Written, write } from './words';

export interface Env {
  Variables: { asked: Asked };
}

/** An answer that a back end refuses with: a status of 4xx and a text for the user. */
export class Refusal extends Error {
  constructor(
    readonly status: ContentfulStatusCode,
    message: string,
  ) {
    super(message);
  }
}

/** The body as the senders mean it: some post JSON under the content type of a form. */
export async function bodyOf(c: Context): Promise<unknown> {
  const type = c.req.header('content-type') ?? '';
  if (c.req.method === 'GET' || type.startsWith('multipart/')) return undefined;
  const text = (await c.req.text()).trim();
  if (text === '') return undefined;
  if (text.startsWith('{') || text.startsWith('[')) {
    try {
      return JSON.parse(text);
    } catch {
      throw new Refusal(400, 'The body is not valid JSON.');
    }
  }
  return new URLSearchParams(text);
}

/** A request as the back ends read it: query and body as one, whatever form they came in. */
export class Asked {
  readonly fields: Record<string, unknown[]> = {};
  readonly person: Person | undefined;

  constructor(
    readonly c: Context,
    readonly market: Market,
    readonly body: unknown,
  ) {
    for (const [name, value] of new URL(c.req.url).searchParams) this.add(name, value);
    if (body instanceof URLSearchParams) for (const [name, value] of body) this.add(name, value);
    else if (typeof body === 'object' && body !== null && !Array.isArray(body)) {
      for (const [name, value] of Object.entries(body)) {
        for (const one of Array.isArray(value) ? value : [value]) this.add(name, one);
      }
    }
    const token = /^Bearer (.+)$/.exec(c.req.header('authorization') ?? '')?.[1];
    if (token) {
      this.person = ownerOf(market, token, c.req.path.endsWith('/refresh-token'));
      if (!this.person) throw new Refusal(401, 'Your session has ended. Please sign in again.');
    }
  }

  /** The main site's lists come as `key[0]`, `key[1]`; the others repeat the key. */
  private add(name: string, value: unknown) {
    const bare = name.replace(/\[\d*\]$/, '');
    const list = this.fields[bare] ?? [];
    this.fields[bare] = list;
    list.push(value);
  }

  text(name: string): string {
    const value = this.fields[name]?.at(-1);
    return value === undefined || value === null ? '' : String(value);
  }

  number(name: string): number | undefined {
    const text = this.text(name);
    if (text === '') return undefined;
    const value = Number(text);
    if (!Number.isFinite(value)) throw new Refusal(422, `"${name}" must be a number.`);
    return value;
  }

  numbers(name: string): number[] {
    return (this.fields[name] ?? []).filter((value) => value !== '').map(Number);
  }

  texts(name: string): string[] {
    return (this.fields[name] ?? []).map(String).filter((value) => value !== '');
  }

  flag(name: string): boolean | undefined {
    const text = this.text(name);
    return text === '' ? undefined : text === 'true' || text === '1';
  }

  needed(name: string, message = `"${name}" is missing.`): string {
    const text = this.text(name).trim();
    if (text === '') throw new Refusal(422, message);
    return text;
  }

  id(name: string): number {
    this.needed(name);
    return this.number(name)!;
  }

  get signedIn(): Person {
    if (!this.person) throw new Refusal(401, 'Please sign in first.');
    return this.person;
  }

  get language(): Language {
    return this.c.req.header('language')?.startsWith('ar') ? 'ar' : 'en';
  }

  /** Which of these the user has saved. */
  saved(vertical: Vertical, id: number): boolean {
    return this.person !== undefined && (this.market.favourites.get(this.person.uid)?.has(key(vertical, id)) ?? false);
  }

  save(vertical: Vertical, id: number, on: boolean) {
    const { uid } = this.signedIn;
    const list = this.market.favourites.get(uid) ?? new Set<string>();
    this.market.favourites.set(uid, list);
    if (on) list.add(key(vertical, id));
    else list.delete(key(vertical, id));
  }

  /** `asked.reply<Read<typeof session>>({ … })` answers as the app describes it. */
  reply<Value = unknown>(value: Written<Value>, status: ContentfulStatusCode = 200): Response {
    const { origin } = new URL(this.c.req.url);
    return this.c.body(write(value, this.language, origin), status, {
      'content-type': 'application/json; charset=utf-8',
    });
  }
}

export interface Page<T> {
  rows: T[];
  total: number;
  number: number;
  next: number | undefined;
}

export function page<T>(rows: readonly T[], number: number | undefined, size: number | undefined): Page<T> {
  const at = Math.max(1, Math.floor(number ?? 1));
  const long = Math.min(100, Math.max(0, Math.floor(size ?? 20)));
  const from = (at - 1) * long;
  return {
    rows: rows.slice(from, from + long),
    total: rows.length,
    number: at,
    next: long > 0 && from + long < rows.length ? at + 1 : undefined,
  };
}

/** Every word of the search stands somewhere in the ad. */
export function matches(keyword: string, ...texts: unknown[]): boolean {
  const words = keyword.toLowerCase().split(/\s+/).filter(Boolean);
  if (words.length === 0) return true;
  const text = JSON.stringify(texts).toLowerCase();
  return words.every((word) => text.includes(word));
}

export const newest = <T>(rows: readonly T[], date: (row: T) => string) =>
  [...rows].sort((one, other) => date(other).localeCompare(date(one)));
