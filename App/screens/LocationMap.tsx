import { View } from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { LocationInfo } from '@/components/map/LocationInfo';
import { around, CAPITAL, STREETS, spotOf } from '@/components/map/places';
import { Screen } from '@/components/Screen';
import { Touch } from '@/components/Touch';
import { ICON_TYPES } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { PlaceMap } from '@/platform/PlaceMap';
import { themedStyles } from '@/theme/themedStyles';
import { showGeolocationApps } from '@/utils/mapApps';

const CITY_SIZE = { latitudeDelta: 0.4, longitudeDelta: 0.5 };

export default function LocationMap({ route }: ScreenProps<'LocationMap'>) {
  const { coordinates = { lat: CAPITAL.latitude, lng: CAPITAL.longitude } } = route.params ?? {};
  const { locationDetails = [], isInternationalProperty = false, additionalInfo = true } = route.params ?? {};
  const { lat, lng } = coordinates;
  const styles = useStyle();

  const titleField = isInternationalProperty ? 'cityId' : 'location';
  const title = String(locationDetails.find(({ field }) => field === titleField)?.value ?? '');
  const position = spotOf([lng, lat]);
  return (
    <Screen header={{ headerTitle: t('common:map') }} aboveHomeLine>
      {!!lat && !!lng && (
        <View style={styles.map}>
          <PlaceMap
            start={around(position, isInternationalProperty ? CITY_SIZE : STREETS)}
            pin={{ ...position, title }}
          />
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
    </Screen>
  );
}

const useStyle = themedStyles(({ colors }) => ({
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
