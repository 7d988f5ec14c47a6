import { useTheme } from '@react-navigation/native';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import MapView, { Marker } from 'react-native-maps';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import { HAS_GOOGLE_MAPS_KEY } from '@/config/settings';
import { darkMap } from './darkMap';
import { __ANDROID__ } from './flags';
import type { MarkerMapProps } from './mapTypes';

const PIN_SIZE = 50;
/**
 * Places the pin's tip, which is at 80% of the icon's height, at the marker's coordinates. `anchor` (Google Maps) is a
 * fraction of the icon's size, `centerOffset` (Apple Maps) is in points.
 */
const TIP_ANCHOR = { anchor: { x: 0.5, y: 0.8 }, centerOffset: { x: 0, y: -0.3 * PIN_SIZE } };
const CENTER_ANCHOR = { anchor: { x: 0.5, y: 0.5 } };

/** The native map with at most one marker. Android builds without a Google Maps key show only the location's name. */
export const MarkerMap = __ANDROID__ && !HAS_GOOGLE_MAPS_KEY ? LocationName : NativeMap;

function NativeMap({ ref, initialRegion, pin, zoomButtons = false, onReady, onTouch, onRegionChange }: MarkerMapProps) {
  const { colors, dark } = useTheme();
  const map = useRef<MapView>(null);
  const isTouched = useRef(false);
  useImperativeHandle(ref, () => ({
    moveTo(region) {
      isTouched.current = false;
      map.current?.animateToRegion(region);
    },
  }));
  const touch = () => {
    isTouched.current = true;
    onTouch?.();
  };
  return (
    <View style={styles.map} onTouchStart={touch}>
      <MapView
        ref={map}
        style={styles.map}
        initialRegion={initialRegion}
        customMapStyle={dark ? darkMap : undefined}
        userInterfaceStyle={dark ? 'dark' : 'light'}
        zoomControlEnabled={zoomButtons}
        toolbarEnabled={false}
        loadingEnabled
        loadingBackgroundColor={colors.lightBackgroundColor}
        loadingIndicatorColor={colors.spinnerColor}
        {...(__ANDROID__ ? { onMapLoaded: onReady } : { onMapReady: onReady })}
        // iOS doesn't report `isGesture`, so a touch since the last `moveTo` tells that the user has moved the map.
        onRegionChangeComplete={({ latitude, longitude }, { isGesture }) => {
          if (__ANDROID__ ? isGesture : isTouched.current) onRegionChange?.({ latitude, longitude });
        }}
      >
        {pin && (
          <Marker coordinate={pin} title={pin.title} {...(pin.isTipAnchored ? TIP_ANCHOR : CENTER_ANCHOR)}>
            <VectorIcon name="ic_location-fill" size={PIN_SIZE} />
          </Marker>
        )}
      </MapView>
    </View>
  );
}

/** Shows the name of the location instead of a map. */
function LocationName({ pin, onReady }: MarkerMapProps) {
  const onReadyRef = useRef(onReady);
  useEffect(() => onReadyRef.current?.(), []);
  return (
    <View style={[styles.map, styles.text]}>
      {pin && <VectorIcon name="ic_location-fill" size={PIN_SIZE} />}
      <TextDefault center>{pin?.title}</TextDefault>
    </View>
  );
}

const styles = StyleSheet.create({
  map: { flex: 1 },
  text: { alignItems: 'center', justifyContent: 'center', padding: 20 },
});
