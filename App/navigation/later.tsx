import { type ComponentType, useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { Spinner } from '@/components/loaders/Spinner';
import { crashReports } from '@/platform/crashReports';
import { afterInteractions } from '@/platform/interactions';

const unread = new Set<() => Promise<unknown>>();

/**
 * A screen that the first one does not need: its code is read when it is first shown, or by `readAhead`. A browser may
 * wait for it, or fail to get it, which ends the screen; an extra then stays away.
 */
export function later<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  kind: 'screen' | 'extra' = 'screen',
): ComponentType<Props> {
  let Read: ComponentType<Props> | undefined;
  const read = async () => {
    unread.delete(read);
    Read ??= (await load()).default;
    return Read;
  };
  unread.add(read);
  const isScreen = kind !== 'extra';

  // biome-ignore lint/correctness/noComponentHookFactories: called once for each screen, as its module loads.
  return function Later(props: Props) {
    const [Screen, setScreen] = useState(() => Read);
    const [failure, setFailure] = useState<Error>();
    useEffect(() => {
      if (!Screen) read().then((arrived) => setScreen(() => arrived), isScreen ? setFailure : crashReports.record);
    }, [Screen]);
    if (failure) throw failure;
    if (Screen) return <Screen {...props} />;
    return isScreen && <Spinner />;
  };
}

/** A phone holds all code already: read in quiet moments, no screen starts with an empty one. A browser would fetch it. */
export function readAhead() {
  if (Platform.OS === 'web') return;
  for (const read of unread) afterInteractions(() => void read().catch(crashReports.record));
}
