import { type ComponentType, useEffect, useState } from 'react';
import { crashReports } from '@/platform/crashReports';

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>;

const unread = new Set<() => Promise<unknown>>();

/** A screen that the first one does not need: its code is read when it is first shown, or by `readAhead`. */
export function later<Props extends object>(load: Load<Props>): ComponentType<Props> {
  let Read: ComponentType<Props> | undefined;
  const read = async () => {
    Read = (await load()).default;
    unread.delete(read);
    return Read;
  };
  unread.add(read);

  // biome-ignore lint/correctness/noComponentHookFactories: called once for each screen, as its module loads.
  return function Later(props: Props) {
    const [Screen, setScreen] = useState(() => Read);
    useEffect(() => {
      if (!Screen) read().then((arrived) => setScreen(() => arrived), crashReports.record);
    }, [Screen]);
    return Screen ? <Screen {...props} /> : null;
  };
}
