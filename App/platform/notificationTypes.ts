export type NotificationStatus = 'notDetermined' | 'denied' | 'authorized' | 'provisional' | 'ephemeral';

/** What a notification carries for the app; a push service sends texts only. */
export type NotificationData = Record<string, string>;

/** iOS mixes records of its own into the data; they are none of ours. */
export function textsOf(data: Record<string, unknown> | undefined): NotificationData | undefined {
  if (!data) return undefined;
  return Object.fromEntries(
    Object.entries(data).filter((entry): entry is [string, string] => typeof entry[1] === 'string'),
  );
}

/**
 * A phone reports a tap when it happens, and again to the next window that asks what opened it. The function says
 * whether it hears of a notification for the first time.
 */
export function makeTapFilter() {
  let last: string | undefined;
  return (id: string | undefined) => {
    const isNew = id === undefined || id !== last;
    last = id;
    return isNew;
  };
}
