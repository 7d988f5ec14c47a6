import { makeBackend } from '../dev/backend/backend';
import { startPhone } from './phone';
import { Services } from './services';

/** The app as one of the back end's accounts finds it who signed in during the last run. */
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
  const reply = await backend.request('/site/api/v4/login', { method: 'POST', body });
  const { token, user, expiry } = await reply.json();
  Object.assign(services.stored, { reducerVersion: '1.0', 'primary:auth': JSON.stringify({ auth: user }) });
  services.credentials.TOKEN = { username: String(expiry), password: token, isLocked: false };
  return startPhone({ backend, services, language });
}
