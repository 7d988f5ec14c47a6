import { Hono } from 'hono';

const escaped = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** The public sites: pages that only say which one would stand here. */
export const web = new Hono().get('*', (c) => {
  const name = c.req.path.replace(/^\/web\/?/, '') || 'Zellora';
  return c.html(
    `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${escaped(name)}</title>
<body style="margin:0;min-height:100vh;display:grid;place-content:center;gap:8px;text-align:center;font:17px system-ui;color:#25324b;background:#f4f7fb"><h1 style="font-size:22px;margin:0">${escaped(name)}</h1><p style="margin:0">This page of the web site would open here.</p>`,
  );
});
