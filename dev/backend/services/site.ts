import { Hono } from 'hono';
import type { SiteOptions } from '@/services/records/options';
import { siteFilters } from '../data/filters';
import { siteOptions } from '../data/siteOptions';
import type { Env } from '../request';
import { siteOwners } from './owners';
import { sitePayments } from './payments';
import { sitePosting } from './posting';
import { siteRights } from './postingRights';
import { siteAccounts } from './siteAccounts';
import { siteDetails } from './siteDetails';
import { siteLists } from './siteLists';
import { siteSearch } from './siteSearch';

export const site = new Hono<Env>()
  .route('/', siteAccounts)
  .route('/', siteDetails)
  .route('/', siteLists)
  .route('/', siteOwners)
  .route('/', sitePayments)
  .route('/', sitePosting)
  .route('/', siteRights)
  .route('/', siteSearch)
  .get('/categories-v2', (c) =>
    c.var.asked.reply<SiteOptions>(siteOptions(c.var.asked.market.start.getUTCFullYear()).categories),
  )
  .get('/filters', (c) =>
    c.var.asked.reply({
      filters_order: siteFilters,
      filters_values: siteOptions(c.var.asked.market.start.getUTCFullYear()).filterValues,
    }),
  );
