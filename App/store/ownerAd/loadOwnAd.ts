import type { BackEndId } from '@/config/BackEnds';
import type { Id } from '@/services/records/schema';
import type { ApiClients } from '../apiClients';
import type { AdLoadParams } from '../backEnds/adBackEnd';
import { getBackEndById } from '../backEnds/backEnds';
import { reportUnexpectedError } from '../reportError';

/** Loads an ad with the actions that its owner can run. Returns undefined if this fails. */
export function* loadOwnAd(clients: ApiClients, adId: Id, backEndId: BackEndId | undefined, params: AdLoadParams) {
  try {
    const loaded = yield* getBackEndById(backEndId).load(clients, adId, { ...params, asOwner: true });
    // Owners always have at least one action for their ad, so a response without actions is invalid.
    return loaded?.ad.actions?.length ? loaded.ad : undefined;
  } catch (error) {
    reportUnexpectedError(error);
    return undefined;
  }
}
