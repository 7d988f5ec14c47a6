import { useTheme } from '@react-navigation/native';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import MapView, { Marker } from 'react-native-maps';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import { HAS_GOOGLE_MAPS } from '@/config/settings';
import { darkMap } from './darkMap';
import { __ANDROID__ } from './flags';
import type { PlaceMapProps } from './mapTypes';

const PIN = 50;
/** The picture's tip stands at four fifths of its height. Apple's map wants points from its middle, Google's a share. */
const ON_ITS_TIP = { anchor: { x: 0.5, y: 0.8 }, centerOffset: { x: 0, y: -0.3 * PIN } };
const ON_ITS_MIDDLE = { anchor: { x: 0.5, y: 0.5 } };

/** A map of the phone, with at most one place marked. */
export const PlaceMap = __ANDROID__ && !HAS_GOOGLE_MAPS ? PlaceText : PhoneMap;

function PhoneMap({ ref, start, pin, zoomButtons = false, onReady, onTouch, onMove }: PlaceMapProps) {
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
        initialRegion={start}
        customMapStyle={dark ? darkMap : undefined}
        userInterfaceStyle={dark ? 'dark' : 'light'}
        zoomControlEnabled={zoomButtons}
        toolbarEnabled={false}
        loadingEnabled
        loadingBackgroundColor={colors.lightBackgroundColor}
        loadingIndicatorColor={colors.spinnerColor}
        {...(__ANDROID__ ? { onMapLoaded: onReady } : { onMapReady: onReady })}
        // Apple's map does not tell the user's moves from the app's.
        onRegionChangeComplete={({ latitude, longitude }, { isGesture }) => {
          if (__ANDROID__ ? isGesture : isTouched.current) onMove?.({ latitude, longitude });
        }}
      >
        {pin && (
          <Marker coordinate={pin} title={pin.title} {...(pin.tip ? ON_ITS_TIP : ON_ITS_MIDDLE)}>
            <VectorIcon name="ic_location-fill" size={PIN} />
          </Marker>
        )}
      </MapView>
    </View>
  );
}

/** Google draws no map in a build without its key: the place's name has to do. */
function PlaceText({ pin, onReady }: PlaceMapProps) {
  const ready = useRef(onReady);
  useEffect(() => ready.current?.(), []);
  return (
    <View style={[styles.map, styles.text]}>
      {pin && <VectorIcon name="ic_location-fill" size={PIN} />}
      <TextDefault center>{pin?.title}</TextDefault>
    </View>
  );
}

const styles = StyleSheet.create({
  map: { flex: 1 },
  text: { alignItems: 'center', justifyContent: 'center', padding: 20 },
});
