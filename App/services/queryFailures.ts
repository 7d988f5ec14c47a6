import { somethingWentWrong } from './failures';
import { isRecord } from './params';

export const statusOf = (error: unknown) => (isRecord(error) ? error.status : undefined);

export const textOf = (error: unknown) =>
  isRecord(error) && typeof error.data === 'string' && error.data ? error.data : somethingWentWrong();
