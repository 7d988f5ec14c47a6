import { useTheme } from '@react-navigation/native';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { t } from '@/i18n/translate';
import { crashReports } from './crashReports';
import type { LeafletMarkerMap } from './leafletMap.web';
import type { LatLng, MarkerMapProps } from './mapTypes';

const PIN_SIZE = 50;

/** Browser version of `MarkerMap`: Leaflet with OpenStreetMap tiles, or an empty grid while offline. */
export function MarkerMap({
  ref,
  initialRegion,
  pin,
  zoomButtons = false,
  onReady,
  onTouch,
  onRegionChange,
}: MarkerMapProps) {
  const { colors, dark } = useTheme();
  const container = useRef<HTMLDivElement>(null);
  const region = useRef(initialRegion);
  const [map, setMap] = useState<LeafletMarkerMap>();
  const [marker] = useState(() => document.createElement('div'));
  useImperativeHandle(ref, () => ({
    moveTo(nextRegion) {
      region.current = nextRegion;
      map?.moveTo(nextRegion);
    },
  }));

  const reportReady = useEffectEvent(() => onReady?.());
  const reportMove = useEffectEvent((center: LatLng) => onRegionChange?.(center));
  const createMap = useEffectEvent(
    (MapClass: typeof LeafletMarkerMap, element: HTMLElement) =>
      new MapClass(element, region.current, zoomButtons, reportMove),
  );
  useEffect(() => {
    let createdMap: LeafletMarkerMap | undefined;
    let isMounted = true;
    import('./leafletMap.web')
      .then((module) => {
        if (!isMounted || !container.current) return;
        createdMap = createMap(module.LeafletMarkerMap, container.current);
        setMap(createdMap);
      })
      .catch(crashReports.record)
      .finally(() => isMounted && reportReady());
    return () => {
      isMounted = false;
      createdMap?.remove();
    };
  }, []);

  const { latitude, longitude, isTipAnchored } = pin ?? {};
  useEffect(() => {
    const coordinates = latitude !== undefined && longitude !== undefined ? { latitude, longitude } : undefined;
    map?.showMarker(marker, coordinates, [PIN_SIZE / 2, isTipAnchored ? 0.8 * PIN_SIZE : PIN_SIZE / 2]);
  }, [map, marker, latitude, longitude, isTipAnchored]);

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
      <div ref={container} role="application" aria-label={t('common:map')} style={{ position: 'relative', flex: 1 }} />
      {pin &&
        createPortal(
          <div role="img" aria-label={pin.title} title={pin.title}>
            <VectorIcon name="ic_location-fill" size={PIN_SIZE} />
          </div>,
          marker,
        )}
    </div>
  );
}
