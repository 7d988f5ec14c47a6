import { useNavigation } from '@react-navigation/native';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { PickerField } from '@/components/pickers/PickerField';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { optionName } from '@/i18n/optionName';
import { t } from '@/i18n/translate';
import type { Id } from '@/services/records/schema';
import { CountryObjSelector } from '@/store/adOptions/selectors';

/** Opens the list of countries. The selected country becomes the `countryId` parameter of the current screen. */
export function NationalityField({ countryId }: { countryId?: Id }) {
  const navigation = useNavigation();
  const country = useAppSelector((state) => CountryObjSelector(state, countryId));
  return (
    <PickerField
      value={country ? optionName(country) : ''}
      iconProps={{ iconName: 'bcard' }}
      label={t('registration:nationality')}
      onPress={() => navigation.navigate(NAVIGATION_SCREENS.countryPicker, { countryId })}
    />
  );
}
