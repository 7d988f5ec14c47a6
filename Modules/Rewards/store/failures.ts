import { somethingWentWrong } from '@/services/failures';
import { isRecord } from '@/services/params';

/** How the rewards service refused a request, as the query cache hands it on. */
export const statusOf = (error: unknown) => (isRecord(error) ? error.status : undefined);

export const textOf = (error: unknown) =>
  isRecord(error) && typeof error.data === 'string' && error.data ? error.data : somethingWentWrong();
