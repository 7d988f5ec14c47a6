import { createHmac, timingSafeEqual } from 'node:crypto';
import type { Person } from './data/people';
import type { MarketData } from './market';

const DAY_SECONDS = 24 * 60 * 60;

/** Tokens are signed instead of stored, so that they stay valid when the back end restarts. */
const sign = (market: MarketData, uid: number, expiry: number) =>
  createHmac('sha256', market.accounts.get(uid)?.secret ?? '')
    .update(`${uid}.${expiry}`)
    .digest('base64url');

export function issueToken(market: MarketData, uid: number) {
  const expiry = Math.floor(Date.now() / 1000) + (market.accounts.get(uid)?.tokenDays ?? 0) * DAY_SECONDS;
  return { token: `${uid}.${expiry}.${sign(market, uid, expiry)}`, expiry };
}

/** Returns undefined if the token is invalid. Requests that renew a token accept an expired one. */
export function findTokenOwner(
  market: MarketData,
  token: string,
  { acceptExpired }: { acceptExpired: boolean },
): Person | undefined {
  const [uidText, expiryText, signature = ''] = token.split('.');
  const [uid, expiry] = [Number(uidText), Number(expiryText)];
  const isExpired = expiry * 1000 < Date.now();
  if (!market.accounts.has(uid) || (isExpired && !acceptExpired)) return undefined;
  const expected = Buffer.from(sign(market, uid, expiry));
  const actual = Buffer.from(signature);
  if (actual.length !== expected.length || !timingSafeEqual(actual, expected)) return undefined;
  return market.people.find((person) => person.uid === uid);
}
