import { createHmac, timingSafeEqual } from 'node:crypto';
import type { Person } from './data/people';
import type { Market } from './market';

const DAY = 24 * 60 * 60;

/** Signed, not stored: a token of a demo account outlives a restart of the back end. */
const sign = (market: Market, uid: number, expiry: number) =>
  createHmac('sha256', market.accounts.get(uid)?.secret ?? '')
    .update(`${uid}.${expiry}`)
    .digest('base64url');

export function issueToken(market: Market, uid: number) {
  const expiry = Math.floor(Date.now() / 1000) + (market.accounts.get(uid)?.tokenDays ?? 0) * DAY;
  return { token: `${uid}.${expiry}.${sign(market, uid, expiry)}`, expiry };
}

/** A token that has run out still counts for its renewal. */
export function ownerOf(market: Market, token: string, renews = false): Person | undefined {
  const [uid, expiry, signature = ''] = token.split('.');
  const id = Number(uid);
  if (!market.accounts.has(id) || (!renews && Number(expiry) * 1000 < Date.now())) return undefined;
  const expected = Buffer.from(sign(market, id, Number(expiry)));
  const given = Buffer.from(signature);
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
  return market.people.find((person) => person.uid === id);
}
