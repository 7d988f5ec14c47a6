import { StackActions } from '@react-navigation/native';
import { SearchableLocationList } from '@/components/choice/SearchableLocationList';
import { SearchHeader } from '@/components/headers/SearchHeader';
import { useSafeAreaTop } from '@/components/hooks/useSafeAreaTop';
import { useThrottledCallback } from '@/components/hooks/useThrottledCallback';
import { ScreenLayout } from '@/components/ScreenLayout';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { CountryModal } from '@/forms/ads/locationFields';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import type { FilterOption } from '@/services/records/options';
import { getLocationOrCityFieldName } from './LocationFormModel';

/** Shows the list of locations. When one is selected, the map replaces this screen. */
export default function LocationPickerScreen({ navigation, route: { params } }: ScreenProps<'LocationPickerScreen'>) {
  const { options = [], isInternationalProperty = false, selectedCountryId: countryId } = params;
  const top = useSafeAreaTop();
  const selectLocation = useThrottledCallback(({ id, name }: FilterOption) => {
    const location = { field: getLocationOrCityFieldName(params), id, value: name };
    const selectedValues = isInternationalProperty
      ? [{ field: CountryModal.COUNTRY, id: countryId }, location]
      : [location];
    navigation.dispatch(
      StackActions.replace(NAVIGATION_SCREENS.locationSelection, { ...params, selectedValues, skipPrev: true }),
    );
  });
  return (
    <ScreenLayout>
      <SearchableLocationList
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
        onPick={selectLocation}
      />
    </ScreenLayout>
  );
}
