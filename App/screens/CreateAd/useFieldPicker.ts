import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { isEmpty } from '@/components/formPages/checkField';
import type { Form } from '@/components/formPages/Form';
import { optionsOf } from '@/components/formPages/fieldOptions';
import { entriesOf, type FormFieldSpec, pickedId } from '@/components/formPages/formSpec';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { FlashMessageType } from '@/config/CommonEnums';
import { ZELNP_PROPERTIES_IDS } from '@/config/PropertiesConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import { CategoryActions } from '@/store/categories/slice';
import { showFlashMessage } from '@/utils/flash';
import { placeEntries } from './placeEntries';

const warn = (message: string) => showFlashMessage({ message, alertType: FlashMessageType.WARNING });

/** Where the options of a form come from, when that is not the store. */
interface Lists {
  isLoading: boolean;
  load: (field: FormFieldSpec) => void;
}

/** Opens the picker of a row. Options that have not come are asked for again, and their picker opens when they are there. */
export function useFieldPicker(
  form: Form,
  categoryId: number | undefined,
  label: (key: string) => string,
  lists?: Lists,
) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const isStoreLoading = useAppSelector(
    ({ optionsList, categoryData }) => optionsList.fetching || categoryData.refreshing === true,
  );
  const isLoading = lists?.isLoading ?? isStoreLoading;
  const [awaited, setAwaited] = useState<FormFieldSpec>();

  const open = (field: FormFieldSpec) => {
    // Another row may be tapped while a picker comes in.
    if (!navigation.isFocused()) return;
    const { values, options: held } = form.state;
    const missing = field.dependency?.parentValues.find(({ id }) => isEmpty(values[id]));
    if (missing) return warn(t(`formValidation:${missing.message}`));
    if (!held?.[field.dataKey ?? '']) {
      setAwaited(field);
      if (lists) lists.load(field);
      else if (!form.load(field)) dispatch(CategoryActions.getCategories(true));
      return;
    }
    const options = optionsOf(field, form.state);
    if (!options?.length) return warn(t('alertZel:noItems'));

    const { name, inputField } = field.props;
    const isProperties = ZELNP_PROPERTIES_IDS.includes(Number(categoryId));
    const isInternationalProperty = Number(categoryId) === CATEGORIES_IDS.InternationalProperties;
    const selectedValues = entriesOf(values[name]);
    const params = {
      key: name,
      options,
      isMulti: field.multiSelect ?? false,
      selectedValues,
      returnObj: true,
      titleLabel: label(inputField?.paperInputProps?.label ?? ''),
      mandatoryOption: field.mandatoryOption,
      isProperties,
      isInternationalProperty,
      additionalInfo: !isInternationalProperty && name !== 'employer_location_tid',
      selectedCountryId: pickedId(values.countryId),
    };
    if (field.navigate !== NAVIGATION_SCREENS.locationPicker)
      navigation.navigate(NAVIGATION_SCREENS.formOptionListScreen, params);
    else if (!selectedValues.length) navigation.navigate(NAVIGATION_SCREENS.locationPicker, params);
    else
      navigation.navigate(NAVIGATION_SCREENS.locationSelection, {
        ...params,
        selectedValues: placeEntries(field, values),
      });
  };

  const onLoaded = useEffectEvent(() => {
    if (isLoading || !awaited) return;
    setAwaited(undefined);
    if (form.state.options?.[awaited.dataKey ?? '']) open(awaited);
    else warn(t('common:somethingWentWrong'));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the options are there, or not, when loading ends.
  useEffect(onLoaded, [isLoading]);
  return { open, isWaiting: awaited !== undefined };
}
