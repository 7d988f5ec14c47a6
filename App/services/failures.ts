import { t } from '@/i18n/translate';
import { crashReports } from '@/platform/crashReports';
import { CustomError } from '@/utils/CustomError';
import { connectionState, refreshNetwork } from '@/utils/connection';
import { showErrorMessage } from '@/utils/flash';
import type { HttpReply } from './http';
import { isRecord } from './params';

const OFFLINE = 'Network Error. No internet connection.';

const PROBLEM_TEXTS = {
  TIMEOUT_ERROR: 'No Response From Server.',
  CONNECTION_ERROR: 'Server is not available.',
  SERVER_ERROR: 'Server is not available.',
  NETWORK_ERROR: 'Network not available.',
  CLIENT_ERROR: undefined,
};

export const somethingWentWrong = () => t('common:somethingWentWrong');

/** Tells the user of a failed call, where the caller wants it, in words that may be about them: no report holds those. */
export function report({ status = 0, problem, request = '' }: HttpReply, text: string, showError: boolean) {
  if (showError) showErrorMessage(text || somethingWentWrong());
  crashReports.record(new CustomError(status, `${status || problem} ${request}`));
}

/** The failure of a call that is not even tried, or nothing while there is a connection. */
export function offlineFailure(showError: boolean) {
  if (connectionState.isConnected) return undefined;
  void refreshNetwork();
  const failure = new CustomError(503, OFFLINE);
  if (showError) showErrorMessage(OFFLINE);
  crashReports.record(failure);
  return failure;
}

/** Only a refusal of the token that is held now ends the session, not that of an older one or of another host. */
export const endsSession = ({ status, authorization }: HttpReply, token: string) =>
  status === 401 && token !== '' && (authorization ?? `Bearer ${token}`) === `Bearer ${token}`;

/** Why a call failed, in one text: the server's own message, else what went wrong on the network. */
export function failureText({ data, problem }: HttpReply, otherwise: string): string {
  if (problem === 'NETWORK_ERROR') void refreshNetwork();
  return bodyText(data) ?? (problem && PROBLEM_TEXTS[problem]) ?? otherwise;
}

const isPage = (body: unknown) => typeof body === 'string' && body.trim().startsWith('<');

function bodyText(body: unknown): string | undefined {
  if (isPage(body)) return somethingWentWrong();
  if (typeof body === 'string') return text(body);
  if (!isRecord(body)) return undefined;
  return (
    messageOf(body.error) ?? firstOf(body.messages) ?? text(body.message) ?? text(body.msg) ?? firstOf(body.errors)
  );
}

/** The first message in a list of errors; a general one when it holds no text. */
function firstOf(list: unknown): string | undefined {
  if (!Array.isArray(list)) return undefined;
  return typeof list[0] === 'string' ? list[0] : (messageOf(list[0]) ?? somethingWentWrong());
}

const messageOf = (value: unknown) => (isRecord(value) ? text(value.message) : undefined);
const text = (value: unknown) => (typeof value === 'string' && value !== '' ? value : undefined);
