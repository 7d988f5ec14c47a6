import { StackActions } from '@react-navigation/native';
import { PlaceList } from '@/components/choice/PlaceList';
import { SearchHeader } from '@/components/headers/SearchHeader';
import { useSafeAreaTop } from '@/components/hooks/useSafeAreaTop';
import { useThrottle } from '@/components/hooks/useThrottle';
import { Screen } from '@/components/Screen';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { CountryModal } from '@/forms/ads/locationFields';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import type { FilterOption } from '@/services/records/options';
import { placeName } from './placeForm';

/** The list of places. After a choice the map takes the place of this screen. */
export default function LocationPickerScreen({ navigation, route: { params } }: ScreenProps<'LocationPickerScreen'>) {
  const { options = [], isInternationalProperty = false, selectedCountryId: country } = params;
  const top = useSafeAreaTop();
  const pick = useThrottle(({ id, name }: FilterOption) => {
    const place = { field: placeName(params), id, value: name };
    const selectedValues = isInternationalProperty ? [{ field: CountryModal.COUNTRY, id: country }, place] : [place];
    navigation.dispatch(
      StackActions.replace(NAVIGATION_SCREENS.locationSelection, { ...params, selectedValues, skipPrev: true }),
    );
  });
  return (
    <Screen>
      <PlaceList
        options={options}
        header={(_, onSearch) => (
          <SearchHeader
            headerTitle={t(isInternationalProperty ? 'adForm:city' : 'adForm:location')}
            leftIcon={ICONS_NAME.BACK}
            mainStyle={{ paddingTop: top }}
            onKeySearching
            setSearchText={({ searchText }) => onSearch(searchText)}
          />
        )}
        onPick={(option) => pick(option)()}
      />
    </Screen>
  );
}
