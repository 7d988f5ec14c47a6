import type { App } from './app';

/** Signs in without the app's own screens: stores the session as the app does, and loads the app again. */
export async function restartSignedIn(app: App, username = 'demo') {
  const response = await fetch(`${app.backend.origin}/site/api/v4/login`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ username, password: 'demo1234' }),
  });
  const { token, user, expiry } = await response.json();
  // Leave the app first: it would overwrite the stored data.
  await app.page.goto(`${app.backend.origin}/web/help`);
  await app.page.evaluate(
    ({ auth, credentials }) => {
      localStorage.setItem('zellora:data:primary:auth', JSON.stringify(auth));
      localStorage.setItem('zellora:dev-credentials:TOKEN', JSON.stringify(credentials));
    },
    // The app stores a token together with its expiry, in the place for a user name.
    { auth: { auth: user }, credentials: { username: String(expiry), password: token } },
  );
  await app.page.goto(app.backend.origin);
  await app.home();
}
