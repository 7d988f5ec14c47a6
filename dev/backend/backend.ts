import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { control, makeControl, tamper } from './control';
import { makeMarket, type Size } from './market';
import { Asked, bodyOf, type Env, Refusal } from './request';
import { analytics } from './services/analytics';
import { payments } from './services/checkout';
import { media } from './services/media';
import { properties } from './services/properties';
import { rewards } from './services/rewards';
import { shared } from './services/shared';
import { site } from './services/site';
import { blob } from './services/uploads';
import { vehicles } from './services/vehicles';
import { web } from './services/web';

/** All back ends of the marketplace under one origin, with a memory of their own. The same start day, the same data. */
export function makeBackend(start = new Date(), size?: Size) {
  const market = makeMarket(start, size);
  const state = makeControl();
  const app = new Hono<Env>();

  app.use(cors({ origin: '*', allowMethods: ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'], maxAge: 600 }));
  app.route('/dev', control(state, market));
  app.use(tamper(state));
  app.route('/media', media(market));
  app.route('/blob', blob(market));
  app.route('/web/checkout', payments(market));
  app.route('/web', web);
  app.route('/analytics', analytics(market));

  app.use(async (c, next) => {
    c.set('asked', new Asked(c, market, await bodyOf(c)));
    await next();
  });
  app.route('/shared', shared);
  app.route('/site/api/v4', site);
  app.route('/vehicles-api', vehicles);
  app.route('/properties-api', properties);
  app.route('/rewards', rewards);

  app.notFound((c) => c.json({ message: `Nothing answers ${c.req.method} ${c.req.path}.` }, 404));
  app.onError((error, c) => {
    if (error instanceof Refusal) return c.json({ message: error.message }, error.status);
    console.error(error);
    return c.json({ message: 'The local back end has a fault. See its console.' }, 500);
  });
  return app;
}
