import { useLayoutEffect } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SimpleHeader } from '@/components/headers/SimpleHeader';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { LocationInfo } from '@/components/map/LocationInfo';
import { around, CAPITAL, STREETS, spotOf } from '@/components/map/places';
import { Touch } from '@/components/Touch';
import { ICON_TYPES } from '@/config/CommonEnums';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { PlaceMap } from '@/platform/PlaceMap';
import { themedStyles } from '@/theme/themedStyles';
import { showGeolocationApps } from '@/utils/mapApps';

const CITY = { latitudeDelta: 0.4, longitudeDelta: 0.5 };

/** Where an ad or a showroom is. */
export default function LocationMap({ navigation, route }: ScreenProps<'LocationMap'>) {
  const { coordinates = { lat: CAPITAL.latitude, lng: CAPITAL.longitude } } = route.params ?? {};
  const { locationDetails = [], isInternationalProperty = false, additionalInfo = true } = route.params ?? {};
  const { lat, lng } = coordinates;
  const { bottom } = useSafeAreaInsets();
  const styles = useStyle();
  useLayoutEffect(() => {
    navigation.setOptions({ header: () => <SimpleHeader headerTitle={t('common:map')} leftIcon={ICONS_NAME.BACK} /> });
  }, [navigation]);

  const named = isInternationalProperty ? 'cityId' : 'location';
  const title = String(locationDetails.find(({ field }) => field === named)?.value ?? '');
  const spot = spotOf([lng, lat]);
  return (
    <View style={[styles.screen, { paddingBottom: bottom }]}>
      {!!lat && !!lng && (
        <View style={styles.map}>
          <PlaceMap start={around(spot, isInternationalProperty ? CITY : STREETS)} pin={{ ...spot, title }} />
          <Touch
            aria-label={t('common:openInMaps')}
            hitSlop={15}
            dimmed={0.5}
            onPress={() => showGeolocationApps(coordinates, title)}
            style={styles.button}
          >
            <VectorIcon name="share" iconType={ICON_TYPES.FeatherIcons} size={30} />
          </Touch>
        </View>
      )}
      <LocationInfo
        valueArray={locationDetails}
        additionalInfo={additionalInfo}
        isInternationalProperty={isInternationalProperty}
      />
    </View>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  map: { flex: 1 },
  button: {
    position: 'absolute',
    right: 15,
    bottom: 15,
    width: 45,
    height: 45,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.background,
    boxShadow: `0px 3px 5px ${colors.shadedBackground}`,
  },
}));
