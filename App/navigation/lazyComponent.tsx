import { type ComponentType, useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { Spinner } from '@/components/loaders/Spinner';
import { crashReports } from '@/platform/crashReports';
import { runAfterInteractions } from '@/platform/interactions';

const pendingLoads = new Set<() => Promise<unknown>>();

/**
 * Creates a component whose code is loaded on its first render, or earlier by `preloadLazyComponents`. If loading
 * fails, a component of the kind "screen" throws the error, and one of the kind "extra" renders nothing.
 */
export function lazyComponent<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  kind: 'screen' | 'extra' = 'screen',
): ComponentType<Props> {
  let cachedComponent: ComponentType<Props> | undefined;
  const loadOnce = async () => {
    pendingLoads.delete(loadOnce);
    cachedComponent ??= (await load()).default;
    return cachedComponent;
  };
  pendingLoads.add(loadOnce);
  const isScreen = kind === 'screen';

  // biome-ignore lint/correctness/noComponentHookFactories: called once for each screen, as its module loads.
  return function LazyComponent(props: Props) {
    // React would call a component that is passed directly to `useState` or `setComponent`.
    const [Component, setComponent] = useState(() => cachedComponent);
    const [error, setError] = useState<Error>();
    useEffect(() => {
      if (Component) return;
      const handleError = isScreen ? setError : crashReports.record;
      loadOnce().then((component) => setComponent(() => component), handleError);
    }, [Component]);
    if (error) throw error;
    if (Component) return <Component {...props} />;
    return isScreen && <Spinner />;
  };
}

/**
 * Loads the code of all lazy components while the app is idle, so that screens open without a spinner. Does nothing in
 * browsers, which would have to download all of it.
 */
export function preloadLazyComponents() {
  if (Platform.OS === 'web') return;
  for (const load of pendingLoads) runAfterInteractions(() => void load().catch(crashReports.record));
}
