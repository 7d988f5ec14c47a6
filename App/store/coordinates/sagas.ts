import { put } from 'typed-redux-saga';
import { t } from '@/i18n/translate';
import { sendRequest } from '@/services/callServer';
import type { Id } from '@/services/records/schema';
import { CustomError } from '@/utils/CustomError';
import { showErrorMessage } from '@/utils/flash';
import type { ApiClients } from '../apiClients';
import { reportErrorAndGetMessage } from '../reportError';
import { CoordinatesActions } from './slice';

const createInvalidLocationError = () => new CustomError(404, t('alertZel:invalidLocation'));

const omitEmpty = (fields: Record<string, Id | undefined>) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value));

/**
 * Loads the coordinates of an address in a main-site form. They are optional, so an error is only stored for the
 * location sheet, without a flash message.
 */
export function* getCoordinates(
  { main }: ApiClients,
  { location_tid, location, zone, building, street }: ReturnType<typeof CoordinatesActions.getCoordinates>,
) {
  try {
    const query = omitEmpty({ location_tid, building, location, street, zone });
    const coordinates = yield* sendRequest(main.geGoogleCoordinates, query);
    if (!coordinates?.status) throw createInvalidLocationError();
    yield* put(CoordinatesActions.getCoordinatesSuccess([coordinates.long || '', coordinates.lat || '']));
  } catch (error) {
    yield* put(CoordinatesActions.getCoordinatesFailure(reportErrorAndGetMessage(error)));
  }
}

export function* getPropertiesCoordinates(
  { properties }: ApiClients,
  action: ReturnType<typeof CoordinatesActions.getPropertiesCoordinates>,
) {
  const { zoneId, building, street, countryId, cityId } = action;
  try {
    const query = countryId ? { countryId, cityId } : { zoneId, building, street };
    const coordinates = yield* sendRequest(properties.getPropertiesLocationCoordinates, query);
    if (!Array.isArray(coordinates) || coordinates.length !== 2) throw createInvalidLocationError();
    const [latitude, longitude] = coordinates;
    yield* put(CoordinatesActions.getCoordinatesSuccess([longitude, latitude]));
  } catch (error) {
    yield* put(CoordinatesActions.resetCoordinates());
    showErrorMessage(reportErrorAndGetMessage(error));
  }
}
