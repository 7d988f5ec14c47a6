import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { control, createControlState, logAndInjectFaults } from './control';
import { type MarketSize, makeMarket } from './market';
import { ApiRequest, type Env, HttpError, parseBody } from './request';
import { analytics } from './services/analytics';
import { checkoutPages } from './services/checkout';
import { mediaRoutes } from './services/media';
import { properties } from './services/properties';
import { rewards } from './services/rewards';
import { sharedRoutes } from './services/shared';
import { siteRoutes } from './services/site';
import { uploadRoutes } from './services/uploads';
import { vehicleRoutes } from './services/vehicles';
import { webRoutes } from './services/web';

/**
 * Serves all back ends under one origin, from demo data in memory. The same start date always creates the same data.
 */
export function makeBackend(start = new Date(), size?: MarketSize) {
  const market = makeMarket(start, size);
  const state = createControlState();
  const app = new Hono<Env>();

  app.use(cors({ origin: '*', allowMethods: ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'], maxAge: 600 }));
  app.route('/dev', control(state, market));
  app.use(logAndInjectFaults(state));
  app.route('/media', mediaRoutes(market));
  app.route('/blob', uploadRoutes(market));
  app.route('/web/checkout', checkoutPages(market));
  app.route('/web', webRoutes);
  app.route('/analytics', analytics(market));

  app.use(async (c, next) => {
    c.set('request', new ApiRequest(c, market, await parseBody(c)));
    await next();
  });
  app.route('/shared', sharedRoutes);
  app.route('/site/api/v4', siteRoutes);
  app.route('/vehicles-api', vehicleRoutes);
  app.route('/properties-api', properties);
  app.route('/rewards', rewards);

  app.notFound((c) => c.json({ message: `Nothing answers ${c.req.method} ${c.req.path}.` }, 404));
  app.onError((error, c) => {
    if (error instanceof HttpError) return c.json({ message: error.message }, error.status);
    console.error(error);
    return c.json({ message: 'The local back end has a fault. See its console.' }, 500);
  });
  return app;
}
