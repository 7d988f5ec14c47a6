import { createHash } from 'node:crypto';
import { Hono } from 'hono';
import { LocalizedText, RelativeUrl } from '../localization';
import type { MarketData } from '../market';
import type { ApiRequest } from '../request';

interface Purchase {
  title: string;
  /** Called when the user has paid on the checkout page. */
  onPaid: () => void;
}

/**
 * Returns the URL of the page on which the user pays. If the app sends the same request again, it gets the same URL, so
 * that the user can't pay twice.
 */
export function createCheckoutUrl({ market, person, fields, language }: ApiRequest, purchase: Purchase) {
  const userAndFields = JSON.stringify([person?.uid, fields]);
  const id = createHash('sha256').update(userAndFields).digest('hex').slice(0, 12);
  market.pendingPayments.set(id, { ...purchase, language });
  return new RelativeUrl(`/web/checkout/${id}`);
}

/** The app reads the message from the page, and shows it. */
const messages = {
  paid: new LocalizedText('Your payment has been received.', 'تم استلام دفعتك.'),
  declined: new LocalizedText('The payment was declined.', 'تم رفض الدفعة.'),
};

/** The script sends the page's HTML to the app, if the app shows the page in a frame. */
const renderPage = (body: string) =>
  `<!doctype html><html><head><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>Payment</title></head>
<body style="margin:0;min-height:100vh;display:grid;place-content:center;gap:16px;text-align:center;font:17px system-ui;color:#25324b;background:#f4f7fb">
${body}
<script>if (window.parent !== window) window.parent.postMessage(document.documentElement.outerHTML, '*')</script></body></html>`;

const renderButton = (href: string, text: string, color: string) =>
  `<a href="${href}" style="padding:14px 40px;border-radius:8px;background:${color};color:#fff;text-decoration:none">${text}</a>`;

/** Pages of a fake payment provider: one to pay or let the payment fail, and one with the result. */
export const checkoutPages = (market: MarketData) =>
  new Hono()
    .get('/:id', (c) => {
      const id = c.req.param('id');
      const payment = market.pendingPayments.get(id);
      if (!payment) return c.html(renderPage('<p>There is nothing to pay here.</p>'), 404);
      return c.html(
        renderPage(`<h1 style="font-size:22px;margin:0">${payment.title}</h1>
${renderButton(`${id}/paid`, 'Pay', '#0f766e')}${renderButton(`${id}/failed`, 'Let it fail', '#b42318')}`),
      );
    })
    .get('/:id/:result', (c) => {
      const id = c.req.param('id');
      const payment = market.pendingPayments.get(id);
      const isPaid = payment !== undefined && c.req.param('result') === 'paid';
      if (isPaid) {
        payment.onPaid();
        market.pendingPayments.delete(id);
      }
      const message = (isPaid ? messages.paid : messages.declined).in(payment?.language ?? 'en');
      return c.html(renderPage(`<p>${JSON.stringify({ status: isPaid, message })}</p>`));
    });
