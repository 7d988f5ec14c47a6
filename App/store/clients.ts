import { createAPI } from '@/services/MainClient';
import { createPropertiesApi } from '@/services/PropertiesClient';
import { createZelNVApi } from '@/services/VehiclesClient';

/** One client of each back end serves every task: a header that one task sets goes out with the calls of all. */
export const clients = { main: createAPI(), vehicles: createZelNVApi(), properties: createPropertiesApi() };
export type Clients = typeof clients;
