import { Hono } from 'hono';
import type { MainSiteFormOptions } from '@/services/records/options';
import { siteFilters } from '../data/filters';
import { getSiteOptions } from '../data/siteOptions';
import type { Env } from '../request';
import { siteOwnerRoutes } from './owners';
import { sitePaymentRoutes } from './payments';
import { sitePostingRoutes } from './posting';
import { sitePermissionRoutes } from './postingPermissions';
import { siteAccountRoutes } from './siteAccounts';
import { siteDetailRoutes } from './siteDetails';
import { siteListRoutes } from './siteLists';
import { siteSearchRoutes } from './siteSearch';

export const siteRoutes = new Hono<Env>()
  .route('/', siteAccountRoutes)
  .route('/', siteDetailRoutes)
  .route('/', siteListRoutes)
  .route('/', siteOwnerRoutes)
  .route('/', sitePaymentRoutes)
  .route('/', sitePostingRoutes)
  .route('/', sitePermissionRoutes)
  .route('/', siteSearchRoutes)
  .get('/categories-v2', (c) =>
    c.var.request.respond<MainSiteFormOptions>(getSiteOptions(c.var.request.market.start.getUTCFullYear()).categories),
  )
  .get('/filters', (c) =>
    c.var.request.respond({
      filters_order: siteFilters,
      filters_values: getSiteOptions(c.var.request.market.start.getUTCFullYear()).filterValues,
    }),
  );
