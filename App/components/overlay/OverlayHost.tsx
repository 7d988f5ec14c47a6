import {
  type ComponentRef,
  createContext,
  Fragment,
  type ReactNode,
  type RefObject,
  useContext,
  useId,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { hideFromScreenReader } from '@/platform/screenReader';

type Host = {
  view: RefObject<ComponentRef<typeof View> | null>;
  render(id: string, content: ReactNode): void;
  remove(id: string): void;
};

const HostContext = createContext<Host | null>(null);

/**
 * Renders menus and dropdowns above its children, so that they aren't clipped by the parents of the button that opens
 * them. There is one host at the root of the app and one in each dialog.
 */
export function OverlayHost({ children }: { children: ReactNode }) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const [layers, setLayers] = useState<Record<string, ReactNode>>({});
  const [host] = useState<Host>(() => ({
    view,
    render: (id, content) => setLayers((current) => ({ ...current, [id]: content })),
    remove: (id) => setLayers(({ [id]: _, ...others }) => others),
  }));
  return (
    <HostContext value={host}>
      <View ref={view} collapsable={false} style={styles.fill}>
        <View collapsable={false} {...hideFromScreenReader(Object.keys(layers).length > 0)} style={styles.fill}>
          {children}
        </View>
        {Object.entries(layers).map(([id, content]) => (
          <Fragment key={id}>{content}</Fragment>
        ))}
      </View>
    </HostContext>
  );
}

export function useOverlayHost() {
  const host = useContext(HostContext);
  if (!host) throw new Error('An overlay needs an OverlayHost above it.');
  return host;
}

/** Renders its children in the nearest `OverlayHost`. */
export function OverlayPortal({ children }: { children: ReactNode }) {
  const { render, remove } = useOverlayHost();
  const id = useId();
  useLayoutEffect(() => render(id, children), [render, id, children]);
  useLayoutEffect(() => () => remove(id), [remove, id]);
  return null;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
