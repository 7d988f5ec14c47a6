import { Hono } from 'hono';

const escapeHtml = (text: string) => text.replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`);

/** Placeholder for all public web pages: shows the name of the page that the app opened. */
export const webRoutes = new Hono().get('*', (c) => {
  const name = c.req.path.replace(/^\/web\/?/, '') || 'Zellora';
  return c.html(
    `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${escapeHtml(name)}</title>
<body style="margin:0;min-height:100vh;display:grid;place-content:center;gap:8px;text-align:center;font:17px system-ui;color:#25324b;background:#f4f7fb"><h1 style="font-size:22px;margin:0">${escapeHtml(name)}</h1><p style="margin:0">This page of the web site would open here.</p>`,
  );
});
