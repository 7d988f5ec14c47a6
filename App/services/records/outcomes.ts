import { flag, number, type Read, record, text } from './readers';

/** What became of a request that changes something. */
export const outcome = record({ status: flag, message: text });
export type Outcome = Read<typeof outcome>;

export const count = record({ count: number });
