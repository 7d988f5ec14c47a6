import { resumeSendingToken } from '@/services/http';
import { createAPI } from '@/services/MainClient';
import { createPropertiesApi } from '@/services/PropertiesClient';
import { createZelNVApi } from '@/services/VehiclesClient';

/** All sagas share these API clients, so a header that one saga sets is sent with all later requests. */
export const apiClients = { main: createAPI(), vehicles: createZelNVApi(), properties: createPropertiesApi() };
export type ApiClients = typeof apiClients;

/**
 * Sets the token that the REST clients send; an empty string means none. Sagas call this before they change `authToken`
 * in the store, because that change triggers requests. Query clients need no call: they read the token from the store.
 */
export function setBearerToken(clients: ApiClients, token: string) {
  // The server may renew an expired token by extending it, so that the new token equals the old one.
  if (token) resumeSendingToken();
  for (const client of Object.values(clients)) client.setHeader('Authorization', token && `Bearer ${token}`);
}
