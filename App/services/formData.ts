import { type LocalFile, toFileBody } from '@/platform/sendHttpRequest';
import { isPlainObject } from './requestParams';

export const isLocalFile = (value: unknown): value is LocalFile =>
  isPlainObject(value) && typeof value.uri === 'string';

/** Converts fields to the payload of a multipart request. An object with a `uri` is a local file to upload. */
export async function toFormData(fields: unknown) {
  if (fields instanceof FormData) return fields;
  const form = new FormData();
  for (const [key, value] of Object.entries(isPlainObject(fields) ? fields : {})) {
    if (isLocalFile(value)) form.append(key, await toFileBody(value));
    else if (value !== undefined && value !== null) form.append(key, String(value));
  }
  return form;
}
