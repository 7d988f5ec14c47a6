import { fileBody, type LocalFile } from '@/platform/transfer';
import { isRecord } from './params';

export const isLocalFile = (value: unknown): value is LocalFile => isRecord(value) && typeof value.uri === 'string';

/** Creates the payload of a multipart request. Values with a `uri` are local files to upload. */
export async function multipart(fields: unknown) {
  if (fields instanceof FormData) return fields;
  const form = new FormData();
  for (const [key, value] of Object.entries(isRecord(fields) ? fields : {})) {
    if (isLocalFile(value)) form.append(key, await fileBody(value));
    else if (value !== undefined && value !== null) form.append(key, String(value));
  }
  return form;
}
