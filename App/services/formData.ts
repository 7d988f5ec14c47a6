import { type LocalFile, toFileBody } from '@/platform/sendHttpRequest';
import { isPlainObject } from './requestParams';

export const isLocalFile = (value: unknown): value is LocalFile =>
  isPlainObject(value) && typeof value.uri === 'string';

/** Creates the payload of a multipart request. Values with a `uri` are local files to upload. */
export async function toFormData(fields: unknown) {
  if (fields instanceof FormData) return fields;
  const form = new FormData();
  for (const [key, value] of Object.entries(isPlainObject(fields) ? fields : {})) {
    if (isLocalFile(value)) form.append(key, await toFileBody(value));
    else if (value !== undefined && value !== null) form.append(key, String(value));
  }
  return form;
}
