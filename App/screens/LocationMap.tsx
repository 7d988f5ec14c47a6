import { View } from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { LocationInfo } from '@/components/map/LocationInfo';
import { CAPITAL_COORDINATES, createMapRegion, STREET_SPAN, toMapCoordinates } from '@/components/map/mapRegion';
import { ScreenLayout } from '@/components/ScreenLayout';
import { Touchable } from '@/components/Touchable';
import { ICON_TYPES } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { MarkerMap } from '@/platform/MarkerMap';
import { createStyleHook } from '@/theme/createStyleHook';
import { showGeolocationApps } from '@/utils/mapApps';

const DEFAULT_COORDINATES = { lat: CAPITAL_COORDINATES.latitude, lng: CAPITAL_COORDINATES.longitude };
const CITY_SIZE = { latitudeDelta: 0.4, longitudeDelta: 0.5 };

export default function LocationMap({ route }: ScreenProps<'LocationMap'>) {
  const { coordinates = DEFAULT_COORDINATES, locationDetails = [] } = route.params ?? {};
  const { isInternationalProperty = false, additionalInfo = true } = route.params ?? {};
  const { lat, lng } = coordinates;
  const styles = useStyle();

  const titleField = isInternationalProperty ? 'cityId' : 'location';
  const title = String(locationDetails.find(({ field }) => field === titleField)?.value ?? '');
  const position = toMapCoordinates([lng, lat]);
  return (
    <ScreenLayout header={{ headerTitle: t('common:map') }} hasBottomInset>
      {!!lat && !!lng && (
        <View style={styles.map}>
          <MarkerMap
            initialRegion={createMapRegion(position, isInternationalProperty ? CITY_SIZE : STREET_SPAN)}
            pin={{ ...position, title }}
          />
          <Touchable
            aria-label={t('common:openInMaps')}
            hitSlop={15}
            pressedOpacity={0.5}
            onPress={() => showGeolocationApps(coordinates, title)}
            style={styles.button}
          >
            <VectorIcon name="share" iconType={ICON_TYPES.FeatherIcons} size={30} />
          </Touchable>
        </View>
      )}
      <LocationInfo
        valueArray={locationDetails}
        additionalInfo={additionalInfo}
        isInternationalProperty={isInternationalProperty}
      />
    </ScreenLayout>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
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
