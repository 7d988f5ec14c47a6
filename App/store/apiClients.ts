import { createAPI } from '@/services/MainClient';
import { createPropertiesApi } from '@/services/PropertiesClient';
import { createZelNVApi } from '@/services/VehiclesClient';

/** All sagas share these API clients, so a header that one saga sets is sent with all later requests. */
export const apiClients = { main: createAPI(), vehicles: createZelNVApi(), properties: createPropertiesApi() };
export type ApiClients = typeof apiClients;
