import { type Context, Hono } from 'hono';
import { cors } from 'hono/cors';
import { type Control, control, makeControl, tamper } from './control';
import { type Market, makeMarket } from './market';
import { Asked, type Env, Refusal } from './request';
import { media } from './services/media';
import { shared } from './services/shared';
import { site } from './services/site';
import { vehicles } from './services/vehicles';

/** The body as the senders mean it: some post JSON under the content type of a form. */
async function bodyOf(c: Context): Promise<unknown> {
  const type = c.req.header('content-type') ?? '';
  if (c.req.method === 'GET' || c.req.method === 'PUT' || type.startsWith('multipart/')) return undefined;
  const text = (await c.req.text()).trim();
  if (text === '') return undefined;
  if (text.startsWith('{') || text.startsWith('[')) {
    try {
      return JSON.parse(text);
    } catch {
      throw new Refusal(400, 'The body is not valid JSON.');
    }
  }
  return new URLSearchParams(text);
}

/** All back ends of the marketplace under one origin, with a memory of their own. */
export function makeBackend(start = new Date()) {
  const market: Market = makeMarket(start);
  const state: Control = makeControl();
  const app = new Hono<Env>();

  app.use(cors({ origin: '*', allowMethods: ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'], maxAge: 600 }));
  app.route('/dev', control(state, market));
  app.route('/media', media(market));
  app.use(tamper(state));
  app.use(async (c, next) => {
    c.set('asked', new Asked(c, market, await bodyOf(c)));
    await next();
  });
  app.route('/shared', shared);
  app.route('/site/api/v4', site);
  app.route('/vehicles-api', vehicles);

  app.notFound((c) => c.json({ message: `Nothing answers ${c.req.method} ${c.req.path}.` }, 404));
  app.onError((error, c) => {
    if (error instanceof Refusal) return c.json({ message: error.message, ...error.more }, error.status);
    console.error(error);
    return c.json({ message: 'The local back end has a fault. See its console.' }, 500);
  });
  return app;
}
