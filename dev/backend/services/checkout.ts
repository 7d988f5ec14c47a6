import { createHash } from 'node:crypto';
import { Hono } from 'hono';
import type { Market, Payment } from '../market';
import { Address } from '../words';

/** The page on which this is paid; the same one as long as `request` is the same and nobody has paid. */
export function checkout({ payments }: Market, request: unknown, payment: Payment) {
  const id = createHash('sha256').update(JSON.stringify(request)).digest('hex').slice(0, 12);
  payments.set(id, payment);
  return new Address(`/web/checkout/${id}`);
}

const page = (body: string) =>
  `<!doctype html><html><head><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>Payment</title></head>
<body style="margin:0;min-height:100vh;display:grid;place-content:center;gap:16px;text-align:center;font:17px system-ui;color:#25324b;background:#f4f7fb">
${body}
<script>if (window.parent !== window) window.parent.postMessage(document.documentElement.outerHTML, '*')</script></body></html>`;

const button = (href: string, text: string, color: string) =>
  `<a href="${href}" style="padding:14px 40px;border-radius:8px;background:${color};color:#fff;text-decoration:none">${text}</a>`;

/** The payment provider's pages: one to choose how the payment ends, and its last one, which holds the result. */
export const payments = (market: Market) =>
  new Hono()
    .get('/:id', (c) => {
      const id = c.req.param('id');
      const payment = market.payments.get(id);
      if (!payment) return c.html(page('<p>There is nothing to pay here.</p>'), 404);
      return c.html(
        page(`<h1 style="font-size:22px;margin:0">${payment.title}</h1>
${button(`${id}/paid`, 'Pay', '#0f766e')}${button(`${id}/failed`, 'Let it fail', '#b42318')}`),
      );
    })
    .get('/:id/:end', (c) => {
      const status = c.req.param('end') === 'paid' && market.payments.has(c.req.param('id'));
      if (status) {
        market.payments.get(c.req.param('id'))?.paid();
        market.payments.delete(c.req.param('id'));
      }
      const message = status ? 'Your payment has been received.' : 'The payment was declined.';
      return c.html(page(`<p>${JSON.stringify({ status, message })}</p>`));
    });
