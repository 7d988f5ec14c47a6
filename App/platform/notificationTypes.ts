export type NotificationPermissionStatus = 'notDetermined' | 'denied' | 'authorized' | 'provisional' | 'ephemeral';

/** The app's own data in a notification, such as the ad to open. Push services only transfer strings. */
export type NotificationData = Record<string, string>;

/** Removes the objects that iOS adds to a notification's data. */
export function removeNonStringValues(data: Record<string, unknown> | undefined): NotificationData | undefined {
  if (!data) return undefined;
  return Object.fromEntries(
    Object.entries(data).filter((entry): entry is [string, string] => typeof entry[1] === 'string'),
  );
}

/**
 * Returns a function that checks whether a tap on a notification is new. Phones often report the tap that launched the
 * app twice: as an event, and when the app asks for the launch notification.
 */
export function createTapDeduplicator() {
  let lastId: string | undefined;
  return (id: string | undefined) => {
    const isNew = id === undefined || id !== lastId;
    lastId = id;
    return isNew;
  };
}
