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
  let LoadedComponent: ComponentType<Props> | undefined;
  const loadComponent = async () => {
    pendingLoads.delete(loadComponent);
    LoadedComponent ??= (await load()).default;
    return LoadedComponent;
  };
  pendingLoads.add(loadComponent);
  const isScreen = kind === 'screen';

  // biome-ignore lint/correctness/noComponentHookFactories: called once for each screen, as its module loads.
  return function LazyComponent(props: Props) {
    const [Screen, setScreen] = useState(() => LoadedComponent);
    const [error, setError] = useState<Error>();
    useEffect(() => {
      if (Screen) return;
      const handleError = isScreen ? setError : crashReports.record;
      loadComponent().then((component) => setScreen(() => component), handleError);
    }, [Screen]);
    if (error) throw error;
    if (Screen) return <Screen {...props} />;
    return isScreen && <Spinner />;
  };
}

/**
 * Loads the code of all lazy components while the app is idle, so that screens open without a spinner. Does nothing in
 * browsers, which would have to download all of it.
 */
export function preloadLazyComponents() {
  if (Platform.OS === 'web') return;
  for (const loadComponent of pendingLoads) runAfterInteractions(() => void loadComponent().catch(crashReports.record));
}
