import { somethingWentWrong } from './failures';
import { isRecord } from './params';

/** How a server refused a request, as a query cache hands it on. */
export const statusOf = (error: unknown) => (isRecord(error) ? error.status : undefined);

export const textOf = (error: unknown) =>
  isRecord(error) && typeof error.data === 'string' && error.data ? error.data : somethingWentWrong();
