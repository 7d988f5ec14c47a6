import { t } from '@/i18n/translate';
import { crashReports } from '@/platform/crashReports';
import { CustomError } from '@/utils/CustomError';
import { connectionState, refreshNetwork } from '@/utils/connection';
import { showErrorMessage } from '@/utils/flash';
import type { HttpResponse } from './http';
import { isPlainObject } from './requestParams';

const OFFLINE = 'Network Error. No internet connection.';

const PROBLEM_TEXTS = {
  TIMEOUT_ERROR: 'No Response From Server.',
  CONNECTION_ERROR: 'Server is not available.',
  SERVER_ERROR: 'Server is not available.',
  NETWORK_ERROR: 'Network not available.',
  CLIENT_ERROR: undefined,
};

export const somethingWentWrong = () => t('common:somethingWentWrong');

/**
 * Sends a crash report about a failed request, and shows `message` to the user if `showError` is set. The crash report
 * doesn't contain `message`, which may include personal data.
 */
export function reportFailedRequest(
  { status = 0, problem, request = '', invalidFields = [] }: HttpResponse,
  message: string,
  showError: boolean,
) {
  if (problem === 'NETWORK_ERROR') void refreshNetwork();
  if (showError) showErrorMessage(message || somethingWentWrong());
  const reason = invalidFields.length ? `, invalid: ${invalidFields.join(', ')}` : '';
  crashReports.record(new CustomError(status, `${status || problem} ${request}${reason}`));
}

/** The invalid fields that have been reported since the start of the app, with their requests. */
const reportedFields = new Set<string>();

/**
 * Sends a crash report about fields that the app ignores, because a successful response has them in an unknown form.
 * Without it, nobody would notice that a back end has changed them. `request` has no ids, so that each field of an
 * endpoint is reported once.
 */
export function reportInvalidFields(request = '', invalidFields: readonly string[]) {
  const newFields = invalidFields.filter((field) => !reportedFields.has(`${request} ${field}`));
  if (!newFields.length) return;
  for (const field of newFields) reportedFields.add(`${request} ${field}`);
  crashReports.record(new CustomError(200, `Invalid fields in ${request}: ${newFields.join(', ')}`));
}

/**
 * Handles a successful response without the data that the app needs: sends a crash report with the name of the
 * `missingData`, and returns the message for the user. If the response has a `message`, the server has refused the
 * request, which isn't reported.
 */
export function reportMissingDataAndGetMessage(missingData: string, message?: string) {
  if (message) return message;
  crashReports.record(new CustomError(200, `Missing in a response: ${missingData}`));
  return somethingWentWrong();
}

/**
 * Checks the connection before a request. If the phone is offline, reports an error and returns it. The caller must
 * then not send the request.
 */
export function reportIfOffline(showError: boolean) {
  if (connectionState.isConnected) return undefined;
  void refreshNetwork();
  const error = new CustomError(503, OFFLINE);
  if (showError) showErrorMessage(OFFLINE);
  crashReports.record(error);
  return error;
}

/**
 * Whether the server has rejected the current token with a 401. A 401 doesn't count if the request was sent with
 * another token or none, because the user may have signed in since.
 */
export function isTokenRejected(response: HttpResponse, currentToken: string) {
  if (response.status !== 401 || !currentToken) return false;
  return !isFromOwnClient(response) || response.authorization === `Bearer ${currentToken}`;
}

/** Only the app's own clients report the header `Authorization` that they have sent. */
export const isFromOwnClient = ({ authorization }: HttpResponse) => authorization !== undefined;

/** The main site reports some failures with HTTP status 200 and `status: false` in the body. */
export const hasFailedStatus = (body: unknown) => isPlainObject(body) && body.status === false;

/** Returns the error message in the response. Without one, returns a text for the network problem, or `fallback`. */
export function getFailureMessage({ data, problem }: HttpResponse, fallback: string): string {
  return getBodyMessage(data) ?? (problem && PROBLEM_TEXTS[problem]) ?? fallback;
}

const isHtml = (body: unknown) => typeof body === 'string' && body.trim().startsWith('<');

function getBodyMessage(body: unknown): string | undefined {
  if (isHtml(body)) return somethingWentWrong();
  if (typeof body === 'string') return nonEmptyString(body);
  if (!isPlainObject(body)) return undefined;
  return (
    getMessage(body.error) ??
    getFirstMessage(body.messages) ??
    nonEmptyString(body.message) ??
    nonEmptyString(body.msg) ??
    getFirstMessage(body.errors)
  );
}

function getFirstMessage(list: unknown): string | undefined {
  if (!Array.isArray(list)) return undefined;
  const [first] = list;
  return typeof first === 'string' ? first : (getMessage(first) ?? somethingWentWrong());
}

const getMessage = (value: unknown) => (isPlainObject(value) ? nonEmptyString(value.message) : undefined);
const nonEmptyString = (value: unknown) => (typeof value === 'string' && value !== '' ? value : undefined);
