import type { Context } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { normalizeSearchText } from '@/utils/ValueHelpers';
import type { Person } from './data/people';
import { type Language, type ResponseData, serializeResponse } from './localization';
import { type BackEndName, key, type MarketData } from './market';
import { findTokenOwner } from './tokens';

export interface Env {
  Variables: { request: ApiRequest };
}

/** Thrown to respond with an error status and a message for the user. */
export class HttpError extends Error {
  constructor(
    readonly status: ContentfulStatusCode,
    message: string,
  ) {
    super(message);
  }
}

/**
 * Parses the body by its content, not its content type: some requests send JSON with the content type of a form.
 * Returns undefined for uploaded files, which the routes for uploads read themselves.
 */
export async function parseBody(c: Context): Promise<unknown> {
  const type = c.req.header('content-type') ?? '';
  if (c.req.method === 'GET' || type.startsWith('multipart/')) return undefined;
  const text = (await c.req.text()).trim();
  if (text === '') return undefined;
  if (text.startsWith('{') || text.startsWith('[')) {
    try {
      return JSON.parse(text);
    } catch {
      throw new HttpError(400, 'The body is not valid JSON.');
    }
  }
  return new URLSearchParams(text);
}

/** A request with the fields of its query and body combined, and the user who sent it. */
export class ApiRequest {
  readonly fields: Record<string, unknown[]> = {};
  readonly person: Person | undefined;

  constructor(
    readonly c: Context,
    readonly market: MarketData,
    readonly body: unknown,
  ) {
    for (const [name, value] of new URL(c.req.url).searchParams) this.addField(name, value);
    if (body instanceof URLSearchParams) for (const [name, value] of body) this.addField(name, value);
    else if (typeof body === 'object' && body !== null && !Array.isArray(body)) {
      for (const [name, value] of Object.entries(body)) {
        for (const entry of Array.isArray(value) ? value : [value]) this.addField(name, entry);
      }
    }
    const token = /^Bearer (.+)$/.exec(c.req.header('authorization') ?? '')?.[1];
    if (token) {
      const acceptExpired = c.req.path.endsWith('/refresh-token');
      this.person = findTokenOwner(market, token, { acceptExpired });
      if (!this.person) throw new HttpError(401, 'Your session has ended. Please sign in again.');
    }
  }

  /** Treats `key[0]`, `key[1]` and a repeated `key` alike: both are lists. */
  private addField(name: string, value: unknown) {
    const key = name.replace(/\[\d*\]$/, '');
    const values = this.fields[key] ?? [];
    this.fields[key] = values;
    values.push(value);
  }

  text(name: string): string {
    const value = this.fields[name]?.at(-1);
    return value === undefined || value === null ? '' : String(value);
  }

  number(name: string): number | undefined {
    const text = this.text(name);
    if (text === '') return undefined;
    const value = Number(text);
    if (!Number.isFinite(value)) throw new HttpError(422, `"${name}" must be a number.`);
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

  requireText(name: string, message = `"${name}" is missing.`): string {
    const text = this.text(name).trim();
    if (text === '') throw new HttpError(422, message);
    return text;
  }

  requireNumber(name: string): number {
    this.requireText(name);
    return this.number(name)!;
  }

  /** Throws a 401 error if nobody is signed in. */
  requireSignedIn(): Person {
    if (!this.person) throw new HttpError(401, 'Please sign in first.');
    return this.person;
  }

  get language(): Language {
    return this.c.req.header('language')?.startsWith('ar') ? 'ar' : 'en';
  }

  isFavourite(backEnd: BackEndName, id: number): boolean {
    const favourites = this.person && this.market.favourites.get(this.person.uid);
    return favourites?.has(key(backEnd, id)) ?? false;
  }

  setFavourite(backEnd: BackEndName, id: number, isFavourite: boolean) {
    const { uid } = this.requireSignedIn();
    const favourites = this.market.favourites.get(uid) ?? new Set<string>();
    this.market.favourites.set(uid, favourites);
    if (isFavourite) favourites.add(key(backEnd, id));
    else favourites.delete(key(backEnd, id));
  }

  /**
   * With a type parameter, such as `respond<Infer<typeof profileSchema>>(…)`, TypeScript checks that the app can read
   * the response.
   */
  respond<Value = unknown>(value: ResponseData<Value>, status: ContentfulStatusCode = 200): Response {
    const { origin } = new URL(this.c.req.url);
    return this.c.body(serializeResponse(value, this.language, origin), status, {
      'content-type': 'application/json; charset=utf-8',
    });
  }
}

export interface ResultPage<T> {
  rows: T[];
  /** Number of rows on all pages. */
  total: number;
  pageNumber: number;
  /** Missing on the last page. */
  nextPage: number | undefined;
}

/** Returns one page of a list, with the sizes and numbers that a request may ask for. The first page is 1. */
export function getPage<T>(rows: readonly T[], requestedPage = 1, requestedSize = 20): ResultPage<T> {
  const pageNumber = Math.max(1, Math.floor(requestedPage));
  const pageSize = Math.min(100, Math.max(0, Math.floor(requestedSize)));
  const start = (pageNumber - 1) * pageSize;
  const end = start + pageSize;
  const hasNextPage = pageSize > 0 && end < rows.length;
  return {
    rows: rows.slice(start, end),
    total: rows.length,
    pageNumber,
    nextPage: hasNextPage ? pageNumber + 1 : undefined,
  };
}

/** Whether the texts contain every word of the search. A text can also be an object with its translations. */
export function matchesKeywords(keywords: string, ...texts: unknown[]): boolean {
  const words = normalizeSearchText(keywords).split(/\s+/).filter(Boolean);
  if (words.length === 0) return true;
  const text = normalizeSearchText(JSON.stringify(texts));
  return words.every((word) => text.includes(word));
}

export const sortByNewest = <T>(rows: readonly T[], getDate: (row: T) => string) =>
  [...rows].sort((a, b) => getDate(b).localeCompare(getDate(a)));
