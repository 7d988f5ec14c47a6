import { makeBackend } from '../dev/backend/backend';
import { startPhone } from './phone';
import { Services } from './services';

/** Starts the app with the data of an earlier sign-in, by default that of the demo account. */
export async function startSignedIn({
  username = 'demo',
  backend = makeBackend(),
  services = new Services(),
  language = 'en',
}: {
  username?: string;
  backend?: ReturnType<typeof makeBackend>;
  services?: Services;
  language?: 'en' | 'ar';
} = {}) {
  const body = new URLSearchParams({ username, password: 'demo1234' });
  const response = await backend.request('/site/api/v4/login', { method: 'POST', body });
  const { token, user, expiry } = await response.json();
  Object.assign(services.stored, { reducerVersion: '1.0', 'primary:auth': JSON.stringify({ auth: user }) });
  // An entry of the secure storage has a username and a password. For the token, the app stores its expiry as username.
  services.credentials.TOKEN = { username: String(expiry), password: token, isLocked: false };
  return startPhone({ backend, services, language });
}
