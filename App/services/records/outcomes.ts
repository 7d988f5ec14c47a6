import { number, type Read, record, said, text } from './readers';

/** Response to a request that changes something. */
export const outcome = record({ status: said, message: text });
export type Outcome = Read<typeof outcome>;

export const count = record({ count: number });
