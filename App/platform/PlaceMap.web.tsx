import { useTheme } from '@react-navigation/native';
import {
  type PointerEvent,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  type WheelEvent,
} from 'react';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { t } from '@/i18n/translate';
import type { PlaceMapProps, Region } from './mapTypes';

const PIN = 50;
/** The narrowest and the widest view, in degrees of longitude. */
const LIMITS = [0.001, 40] as const;
const ZOOM_STEP = 2;

/** Degrees of latitude lie closer together on the screen than those of longitude, the more so the nearer to a pole. */
const flatten = (latitude: number) => Math.cos((latitude * Math.PI) / 180);

/**
 * Browsers have no map without a server behind it: this one shows lines of longitude and latitude, and is moved and asked
 * as a phone's map is.
 */
export function PlaceMap({ ref, start, pin, onReady, onTouch, onMove }: PlaceMapProps) {
  const { colors } = useTheme();
  const paper = useRef<HTMLDivElement>(null);
  const [size, setSize] = useState({ width: 0, height: 0 });
  const [view, setView] = useState(start);
  const isMoved = useRef(false);
  const ready = useRef(onReady);
  useImperativeHandle(ref, () => ({ moveTo: setView }));
  useLayoutEffect(() => {
    if (!paper.current) return;
    const watcher = new ResizeObserver(([box]) => box && setSize(box.contentRect));
    watcher.observe(paper.current);
    return () => watcher.disconnect();
  }, []);
  useEffect(() => ready.current?.(), []);

  const { latitude, longitude } = view;
  const across = size.width / widthOf(view, size);
  const up = across / flatten(latitude);
  const placeOf = (spot: { latitude: number; longitude: number }) => ({
    left: size.width / 2 + (spot.longitude - longitude) * across,
    top: size.height / 2 - (spot.latitude - latitude) * up,
  });
  const zoom = (factor: number) => {
    const longitudeDelta = Math.min(LIMITS[1], Math.max(LIMITS[0], widthOf(view, size) / factor));
    setView({ latitude, longitude, longitudeDelta, latitudeDelta: 0 });
  };
  const drag = ({ buttons, movementX, movementY }: PointerEvent) => {
    if (!buttons) return;
    isMoved.current = true;
    setView({ ...view, latitude: latitude + movementY / up, longitude: longitude - movementX / across });
  };
  const drop = () => {
    if (isMoved.current) onMove?.({ latitude, longitude });
    isMoved.current = false;
  };

  const step = 2 ** Math.floor(Math.log2(widthOf(view, size) / 4));
  const zero = placeOf({ latitude: 0, longitude: 0 });
  const line = colors.horizontalLineLight;
  return (
    <div
      ref={paper}
      role="application"
      aria-label={t('common:map')}
      onPointerDown={(event) => {
        event.currentTarget.setPointerCapture(event.pointerId);
        onTouch?.();
      }}
      onPointerMove={drag}
      onPointerUp={drop}
      onDoubleClick={() => zoom(ZOOM_STEP)}
      onWheel={({ deltaY }: WheelEvent) => zoom(deltaY < 0 ? ZOOM_STEP : 1 / ZOOM_STEP)}
      style={{
        position: 'relative',
        flex: 1,
        overflow: 'hidden',
        touchAction: 'none',
        backgroundColor: colors.lightBackgroundColor,
        backgroundImage: `linear-gradient(to right, ${line} 1px, transparent 1px), linear-gradient(${line} 1px, transparent 1px)`,
        backgroundSize: `${step * across}px ${step * up}px`,
        backgroundPosition: `${zero.left % (step * across)}px ${zero.top % (step * up)}px`,
      }}
    >
      {pin && (
        <div
          role="img"
          aria-label={pin.title}
          title={pin.title}
          style={{
            position: 'absolute',
            width: PIN,
            margin: `${pin.tip ? -0.8 * PIN : -PIN / 2}px 0 0 ${-PIN / 2}px`,
            ...placeOf(pin),
          }}
        >
          <VectorIcon name="ic_location-fill" size={PIN} />
        </div>
      )}
    </div>
  );
}

/** How many degrees of longitude are in sight when the whole region is. */
function widthOf(
  { latitude, latitudeDelta, longitudeDelta }: Region,
  { width, height }: { width: number; height: number },
) {
  return height ? Math.max(longitudeDelta, (latitudeDelta / flatten(latitude)) * (width / height)) : longitudeDelta;
}
