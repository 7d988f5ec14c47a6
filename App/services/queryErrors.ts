import { somethingWentWrong } from './failures';
import { isPlainObject } from './requestParams';

export const getQueryErrorStatus = (error: unknown) => (isPlainObject(error) ? error.status : undefined);

export const getQueryErrorMessage = (error: unknown) =>
  isPlainObject(error) && typeof error.data === 'string' && error.data ? error.data : somethingWentWrong();
