import { useNavigation } from '@react-navigation/native';
import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { FlashMessageType } from '@/config/CommonEnums';
import { isProperty } from '@/config/PropertiesConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import { AdOptionsTypes } from '@/store/adOptions/slice';
import { hearAnswers } from '@/store/answers';
import { CategoryActions, CategoryTypes } from '@/store/categories/slice';
import { hasCategories } from '@/store/categories/tasks';
import { showFlashMessage } from '@/utils/flash';
import { isEmpty } from './checkField';
import type { Form } from './Form';
import { optionsOf } from './fieldOptions';
import { entriesOf, type FormFieldSpec, pickedId } from './formSpec';
import { placeEntries } from './placeEntries';

const warn = (message: string) => showFlashMessage({ message, alertType: FlashMessageType.WARNING });

const isThere = (form: Form, { dataKey = '' }: FormFieldSpec) => form.state.options?.[dataKey] !== undefined;

/** How a request for lists of the store ends when they do not come. */
const FAILURES: readonly string[] = [CategoryTypes.GET_CATEGORY_FAILURE, AdOptionsTypes.GET_OPTIONS_FAILURE];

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
  const [awaited, setAwaited] = useState<FormFieldSpec>();
  const [isHeld, wait] = useState(false);
  const haveAllCome = useAppSelector(hasCategories);

  const open = (field: FormFieldSpec) => {
    // Another row may be tapped while a picker comes in.
    if (!navigation.isFocused()) return;
    const { values } = form.state;
    const missing = field.dependency?.parentValues.find(({ id }) => isEmpty(values[id]));
    if (missing) return warn(t(`formValidation:${missing.message}`));
    if (!isThere(form, field)) {
      setAwaited(field);
      lists?.load(field);
      return;
    }
    const options = optionsOf(field, form.state);
    if (!options?.length) return warn(t('alertZel:noItems'));

    const { name } = field;
    const isProperties = isProperty(categoryId);
    const isInternationalProperty = Number(categoryId) === CATEGORIES_IDS.InternationalProperties;
    const selectedValues = entriesOf(values[name]);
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

  // In an effect, when `awaited` is set: without a network the request fails at once, and `onFailed` needs it.
  const askStore = useEffectEvent((field: FormFieldSpec) => {
    if (!lists && !form.load(field)) dispatch(CategoryActions.getCategories(true));
  });
  useEffect(() => {
    if (awaited) askStore(awaited);
  }, [awaited]);

  const giveUp = (message: string) => {
    setAwaited(undefined);
    warn(message);
  };
  const onLoaded = useEffectEvent(() => {
    if (!awaited) return;
    if (isThere(form, awaited)) {
      setAwaited(undefined);
      open(awaited);
    } else if (lists) {
      if (!lists.isLoading) giveUp(t('common:somethingWentWrong'));
      // A back end may leave out an empty list. Some lists come only with a choice.
    } else if (haveAllCome && !form.loaderOf(awaited)) giveUp(t('alertZel:noItems'));
  });
  // The form renders again when its lists arrive, which runs this.
  useEffect(onLoaded);

  const onFailed = useEffectEvent(({ type, error }: UnknownAction) => {
    if (awaited && FAILURES.includes(type)) giveUp(String(error));
  });
  useEffect(() => hearAnswers(onFailed), []);
  return { open, wait, isWaiting: isHeld || awaited !== undefined };
}
