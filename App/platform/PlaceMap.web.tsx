import { useTheme } from '@react-navigation/native';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { t } from '@/i18n/translate';
import { crashReports } from './crashReports';
import type { DrawnMap } from './leafletMap.web';
import type { PlaceMapProps, Spot } from './mapTypes';

const PIN = 50;

/** OpenStreetMap's map, moved and asked as a phone's map is. Without the network it is a grid. */
export function PlaceMap({ ref, start, pin, zoomButtons = false, onReady, onTouch, onMove }: PlaceMapProps) {
  const { colors, dark } = useTheme();
  const paper = useRef<HTMLDivElement>(null);
  const region = useRef(start);
  const [map, setMap] = useState<DrawnMap>();
  const [marker] = useState(() => document.createElement('div'));
  useImperativeHandle(ref, () => ({
    moveTo(next) {
      region.current = next;
      map?.moveTo(next);
    },
  }));

  const ready = useEffectEvent(() => onReady?.());
  const move = useEffectEvent((middle: Spot) => onMove?.(middle));
  const draw = useEffectEvent(
    (Drawn: typeof DrawnMap, on: HTMLElement) => new Drawn(on, region.current, zoomButtons, move),
  );
  useEffect(() => {
    let drawn: DrawnMap | undefined;
    let isOpen = true;
    import('./leafletMap.web')
      .then((code) => {
        if (!isOpen || !paper.current) return;
        drawn = draw(code.DrawnMap, paper.current);
        setMap(drawn);
      })
      .catch(crashReports.record)
      .finally(() => isOpen && ready());
    return () => {
      isOpen = false;
      drawn?.remove();
    };
  }, []);

  const { latitude, longitude, tip } = pin ?? {};
  useEffect(() => {
    const spot = latitude !== undefined && longitude !== undefined ? { latitude, longitude } : undefined;
    map?.mark(marker, spot, [PIN / 2, tip ? 0.8 * PIN : PIN / 2]);
  }, [map, marker, latitude, longitude, tip]);

  return (
    <div
      className={dark ? 'dark-map' : undefined}
      onPointerDown={onTouch}
      style={{
        display: 'flex',
        flex: 1,
        isolation: 'isolate',
        color: colors.horizontalLineLight,
        backgroundColor: colors.lightBackgroundColor,
      }}
    >
      <div ref={paper} role="application" aria-label={t('common:map')} style={{ position: 'relative', flex: 1 }} />
      {pin &&
        createPortal(
          <div role="img" aria-label={pin.title} title={pin.title}>
            <VectorIcon name="ic_location-fill" size={PIN} />
          </div>,
          marker,
        )}
    </div>
  );
}
