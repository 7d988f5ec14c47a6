import { fileBody, type LocalFile } from '@/platform/transfer';
import { isRecord } from './params';

export const isLocalFile = (value: unknown): value is LocalFile => isRecord(value) && typeof value.uri === 'string';

/** A form with files: a value with a `uri` stands for that local file. */
export async function multipart(fields: unknown) {
  if (fields instanceof FormData) return fields;
  const form = new FormData();
  for (const [key, value] of Object.entries(isRecord(fields) ? fields : {})) {
    if (isLocalFile(value)) form.append(key, await fileBody(value));
    else if (value !== undefined && value !== null) form.append(key, String(value));
  }
  return form;
}
