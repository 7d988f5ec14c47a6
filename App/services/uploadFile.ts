import { fileBody, type LocalFile } from '@/platform/transfer';
import type { Operation } from './endpoints';
import { type HttpClient, isFullAddress } from './http';
import { isLocalFile } from './multipart';
import { anything, whole } from './records/readers';

export const storageHeaders = { 'x-ms-blob-type': 'BlockBlob', 'Cache-Control': 'no-cache' };

/** Uploads a local file to a signed URL of the media storage, which needs no token of the user. */
export const uploadFile =
  (http: HttpClient): Operation =>
  (params) => {
    if (!isUpload(params)) return Promise.resolve({ ok: false });
    const { endpoint, type } = params;
    const headers = type ? { ...storageHeaders, 'Content-Type': type } : storageHeaders;
    return http.request({ method: 'PUT', path: endpoint, body: fileBody(params), headers }, whole(anything));
  };

const isUpload = (params: unknown): params is LocalFile & { endpoint: string } =>
  isLocalFile(params) && 'endpoint' in params && typeof params.endpoint === 'string' && isFullAddress(params.endpoint);
