import { Hono } from 'hono';
import { carOptions, makes, yearOptions } from '../data/carModels';
import { carFilters } from '../data/filters';
import type { Env } from '../request';
import { options } from '../words';

export const vehicles = new Hono<Env>()
  .get('/filters', (c) => {
    const { asked } = c.var;
    return asked.reply({
      vehicleMakes: makes.map(({ id, name, arabic }) => ({ id, name, translation: { en: name, ar: arabic } })),
      years: yearOptions(asked.market.start.getUTCFullYear()),
      ...Object.fromEntries(Object.entries(carOptions).map(([name, rows]) => [name, options(rows)])),
    });
  })
  .get('/vehicles/filters-order', (c) => c.var.asked.reply({ data: carFilters }));
