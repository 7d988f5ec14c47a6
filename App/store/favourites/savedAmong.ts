import type { SagaGenerator } from 'typed-redux-saga';
import { checkFavoritePropertiesAds, checkFavoriteZelNextAds } from '@/services/adapters/favourites';
import type { Clients } from '../clients';

/** Which of these ads of a newer back end the signed-in user has saved. */
export function* savedAmong(
  { vehicles, properties }: Clients,
  backEnd: 'vehicles' | 'properties',
  adIds: readonly number[],
): SagaGenerator<readonly number[]> {
  if (!adIds.length) return [];
  if (backEnd === 'properties') return yield* checkFavoritePropertiesAds(properties, adIds);
  return (yield* checkFavoriteZelNextAds(vehicles, adIds)).map(({ adId }) => adId);
}
