import type { App } from './app';

/** Starts the app again as the demo user, as if they had signed in during the last run. */
export async function restartSignedIn(app: App, username = 'demo') {
  const reply = await fetch(`${app.backend.origin}/site/api/v4/login`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ username, password: 'demo1234' }),
  });
  const { token, user, expiry } = await reply.json();
  // The app must not be there to write over it.
  await app.page.goto(`${app.backend.origin}/web/help`);
  await app.page.evaluate(
    ([auth, secret]) => {
      localStorage.setItem('zellora:data:primary:auth', auth);
      localStorage.setItem('zellora:dev-credentials:TOKEN', secret);
    },
    [JSON.stringify({ auth: user }), JSON.stringify({ username: String(expiry), password: token })] as const,
  );
  await app.page.goto(app.backend.origin);
  await app.home();
}
