import { useNavigation } from '@react-navigation/native';
import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { FlashMessageType } from '@/config/CommonEnums';
import { isPropertyCategory } from '@/config/PropertiesConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import { addActionListener } from '@/store/actionListeners';
import { AdOptionsTypes } from '@/store/adOptions/slice';
import { hasLoadedCategoriesAndOptions } from '@/store/categories/sagas';
import { CategoryActions, CategoryTypes } from '@/store/categories/slice';
import { showFlashMessage } from '@/utils/flash';
import type { FormModel } from './FormModel';
import { getFieldOptions } from './fieldOptions';
import { type FormFieldSpec, getSelectedId, getSelectedOptions } from './formSpec';
import { getLocationAndAddress } from './getLocationAndAddress';
import { isEmptyValue } from './validateField';

const warn = (message: string) => showFlashMessage({ message, alertType: FlashMessageType.WARNING });

const hasLoaded = (form: FormModel, { dataKey = '' }: FormFieldSpec) => form.state.options?.[dataKey] !== undefined;

const FAILURES: readonly string[] = [CategoryTypes.GET_CATEGORY_FAILURE, AdOptionsTypes.GET_OPTIONS_FAILURE];

/** Loads the option lists of a form that doesn't take them from the store, such as the offer form. */
interface ExternalOptions {
  isLoading: boolean;
  load: (field: FormFieldSpec) => void;
}

/** Returns a function that opens a field's picker. If the options haven't loaded yet, it requests them first. */
export function useFieldPicker(
  form: FormModel,
  categoryId: number | undefined,
  label: (key: string) => string,
  externalOptions?: ExternalOptions,
) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const [pendingField, setPendingField] = useState<FormFieldSpec>();
  const [isPageBusy, setPageBusy] = useState(false);
  const haveAllLoaded = useAppSelector(hasLoadedCategoriesAndOptions);

  const openPicker = (field: FormFieldSpec) => {
    // Ignore taps on other rows while a picker is opening.
    if (!navigation.isFocused()) return;
    const { values } = form.state;
    const emptyParent = field.dependency?.parentValues.find(({ id }) => isEmptyValue(values[id]));
    if (emptyParent) return warn(t(`formValidation:${emptyParent.message}`));
    if (!hasLoaded(form, field)) {
      setPendingField(field);
      externalOptions?.load(field);
      return;
    }
    const options = getFieldOptions(field, form.state);
    if (!options?.length) return warn(t('alertZel:noItems'));

    const { name } = field;
    const isProperties = isPropertyCategory(categoryId);
    const isInternationalProperty = Number(categoryId) === CATEGORIES_IDS.InternationalProperties;
    const selectedValues = getSelectedOptions(values[name]);
    const params = {
      key: name,
      options,
      isMulti: field.multiSelect ?? false,
      selectedValues,
      returnObj: true,
      titleLabel: label(field.label),
      mandatoryOption: field.mandatoryOption,
      isProperties,
      isInternationalProperty,
      additionalInfo: !isInternationalProperty && name !== 'employer_location_tid',
      selectedCountryId: getSelectedId(values.countryId),
    };
    if (field.navigate !== NAVIGATION_SCREENS.locationPicker)
      navigation.navigate(NAVIGATION_SCREENS.formOptionListScreen, params);
    else if (!selectedValues.length) navigation.navigate(NAVIGATION_SCREENS.locationPicker, params);
    else
      navigation.navigate(NAVIGATION_SCREENS.locationSelection, {
        ...params,
        selectedValues: getLocationAndAddress(field, values),
      });
  };

  // Send the request in an effect, after `pendingField` has been set. Without a network the request fails immediately,
  // and `onFailed` ignores failures if no field is pending.
  const requestFromStore = useEffectEvent((field: FormFieldSpec) => {
    if (!externalOptions && !form.loadOptions(field)) dispatch(CategoryActions.getCategories(true));
  });
  useEffect(() => {
    if (pendingField) requestFromStore(pendingField);
  }, [pendingField]);

  const cancelWithMessage = (message: string) => {
    setPendingField(undefined);
    warn(message);
  };
  const onLoaded = useEffectEvent(() => {
    if (!pendingField) return;
    if (hasLoaded(form, pendingField)) {
      setPendingField(undefined);
      openPicker(pendingField);
    } else if (externalOptions) {
      if (!externalOptions.isLoading) cancelWithMessage(t('common:somethingWentWrong'));
      // All option lists have loaded, but this one is missing, because back ends may omit empty lists. Lists that
      // depend on a parent field are requested separately, so they may still be loading.
    } else if (haveAllLoaded && !form.findLoadingParent(pendingField)) cancelWithMessage(t('alertZel:noItems'));
  });
  // Runs after every render, because the form re-renders when its option lists load.
  useEffect(onLoaded);

  const onFailed = useEffectEvent(({ type, error }: UnknownAction) => {
    if (pendingField && FAILURES.includes(type)) cancelWithMessage(String(error));
  });
  useEffect(() => addActionListener(onFailed), []);
  return { openPicker, setPageBusy, isWaiting: isPageBusy || pendingField !== undefined };
}
