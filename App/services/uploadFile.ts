import { type LocalFile, toFileBody } from '@/platform/sendHttpRequest';
import type { ApiOperation } from './endpoints';
import { isLocalFile } from './formData';
import { type HttpClient, isAbsoluteUrl } from './http';
import { allowEmptyResponse, unknown } from './records/schema';

export const uploadHeaders = { 'x-ms-blob-type': 'BlockBlob', 'Cache-Control': 'no-cache' };

/** Uploads a local file to a signed URL of the media storage, which doesn't need the user's token. */
export function uploadFile(http: HttpClient): ApiOperation {
  return (file) => {
    if (!isUpload(file)) return Promise.resolve({ ok: false });
    const { endpoint: signedUrl, type } = file;
    const headers = type ? { ...uploadHeaders, 'Content-Type': type } : uploadHeaders;
    const request = { method: 'PUT', path: signedUrl, body: toFileBody(file), headers };
    return http.request(request, allowEmptyResponse(unknown));
  };
}

const isUpload = (params: unknown): params is LocalFile & { endpoint: string } =>
  isLocalFile(params) && 'endpoint' in params && typeof params.endpoint === 'string' && isAbsoluteUrl(params.endpoint);
