import { useNavigation } from '@react-navigation/native';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { PickerField } from '@/components/pickers/PickerField';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { optionName } from '@/i18n/optionName';
import { t } from '@/i18n/translate';
import type { Id } from '@/services/records/readers';
import { CountryObjSelector } from '@/store/adOptions/selectors';

/** Shows the nationality of this id, and opens the list to choose another: it comes back as the screen's `countryId`. */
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
