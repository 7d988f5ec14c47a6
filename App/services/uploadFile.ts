import { fileBody, type LocalFile } from '@/platform/transfer';
import type { Operation } from './endpoints';
import { type HttpClient, isFullAddress } from './http';
import { isLocalFile } from './multipart';
import { anything, whole } from './records/readers';

/** What the storage wants to know of a new file. */
export const storageHeaders = { 'x-ms-blob-type': 'BlockBlob', 'Cache-Control': 'no-cache' };

/** Puts a local file at a signed storage address, whose signature stands in for the user's token. */
export const uploadFile =
  (http: HttpClient): Operation =>
  (params) => {
    if (!isUpload(params)) return Promise.resolve({ ok: false });
    const { endpoint, type } = params;
    const headers = type ? { ...storageHeaders, 'Content-Type': type } : storageHeaders;
    return http.request({ method: 'PUT', path: endpoint, body: fileBody(params), headers }, whole(anything));
  };

/** Without a signed address there is nowhere to put the file. */
const isUpload = (params: unknown): params is LocalFile & { endpoint: string } =>
  isLocalFile(params) && 'endpoint' in params && typeof params.endpoint === 'string' && isFullAddress(params.endpoint);
