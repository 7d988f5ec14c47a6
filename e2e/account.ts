import type { App } from './app';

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
    ([auth, secret]) => {
      localStorage.setItem('zellora:data:primary:auth', auth);
      localStorage.setItem('zellora:dev-credentials:TOKEN', secret);
    },
    [JSON.stringify({ auth: user }), JSON.stringify({ username: String(expiry), password: token })] as const,
  );
  await app.page.goto(app.backend.origin);
  await app.home();
}
