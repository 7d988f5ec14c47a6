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
 * Returns a function that tells whether a tapped notification is new. Phones report a tap when it happens, and often
 * again when the app asks which notification launched it.
 */
export function createNewTapCheck() {
  let lastId: string | undefined;
  return (id: string | undefined) => {
    const isNew = id === undefined || id !== lastId;
    lastId = id;
    return isNew;
  };
}
