import { usePreventRemove } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { LocationPicker } from '@/components/dialogs/LocationPicker';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useReduxRequest } from '@/components/hooks/useReduxRequest';
import { useSoftInputKeyboardDisable } from '@/components/hooks/useSoftInputAvoider';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { LocationInfo } from '@/components/map/LocationInfo';
import { createMapRegion, STREET_SPAN, toMapCoordinates } from '@/components/map/mapRegion';
import { ScreenLayout } from '@/components/ScreenLayout';
import { FlashMessageType } from '@/config/CommonEnums';
import { FormModelContext, type FormModelContextValue } from '@/forms/FormModelContext';
import { getFieldOptions } from '@/forms/fieldOptions';
import { type FormFieldSpec, getSelectedId } from '@/forms/formSpec';
import { isEmptyValue } from '@/forms/validateField';
import { t } from '@/i18n/translate';
import type { LocationFieldValue, ScreenProps } from '@/navigation/params';
import { setPreviousScreenParams } from '@/navigation/screenResult';
import { MarkerMap } from '@/platform/MarkerMap';
import type { MapHandle } from '@/platform/mapTypes';
import type { FilterOption } from '@/services/records/options';
import type { Id } from '@/services/records/schema';
import { AdOptionsListSelector } from '@/store/adOptions/selectors';
import { CoordinatesActions, CoordinatesTypes } from '@/store/coordinates/slice';
import { createStyleHook } from '@/theme/createStyleHook';
import { showFlashMessage } from '@/utils/flash';
import { LocationEdit } from './LocationEdit';
import { LocationFormModel } from './LocationFormModel';
import { renderSheetInput } from './renderSheetInput';

const COUNTRY_SPAN = { latitudeDelta: 2, longitudeDelta: 2 };
const CITY_SPAN = { latitudeDelta: 0.5, longitudeDelta: 0.4 };

const warn = (message: string) => showFlashMessage({ message, alertType: FlashMessageType.WARNING });

type OpenList = { field?: FormFieldSpec; options: readonly FilterOption[]; selectedId?: Id };

const PIN_SIZE = 50;

/**
 * A map with a sheet for entering the address. Confirming an address updates the ad's form immediately, but doesn't
 * close this screen.
 */
export default function LocationSelection({ navigation, route: { params } }: ScreenProps<'LocationSelection'>) {
  const { isInternationalProperty = false, additionalInfo = true, skipPrev = false } = params;
  const isProperties = params.isProperties || isInternationalProperty;
  const dispatch = useAppDispatch();
  const styles = useStyle();
  const { options } = useAppSelector((state) =>
    AdOptionsListSelector(state, params.zelNextCategory === 'vehicles', isProperties),
  );
  const [form] = useState(() => new LocationFormModel(params, options, dispatch));
  const [addressParts, setAddressParts] = useState(form.addressParts);
  const [isOpen, setOpen] = useState(false);
  const [list, setList] = useState<OpenList>({ options: [] });
  const [isPicking, setPicking] = useState(false);
  const map = useRef<MapHandle>(null);
  const opensAutomatically = useRef(skipPrev && !isInternationalProperty);
  const { busy, send } = useReduxRequest({
    success: CoordinatesTypes.GET_COORDINATES_SUCCESS,
    failure: isProperties ? CoordinatesTypes.RESET_COORDINATES : CoordinatesTypes.GET_COORDINATES_FAILURE,
  });
  useSoftInputKeyboardDisable();
  usePreventRemove(busy, () => warn(t('adForm:locationSaved')));

  const mainPart = addressParts.find(({ field }) => field === form.mainFieldName);
  // While the pin is movable, it stays in the middle of the screen, and the user moves the map below it.
  const isPinMovable = isOpen && !isProperties;
  const hasFixedPin = !isPinMovable && (!isInternationalProperty || Boolean(mainPart?.coordinates));
  const showsWholeCountry = isInternationalProperty || (isProperties && !mainPart?.coordinates);
  const moveMapTo = (coordinates: LocationFieldValue['coordinates']) =>
    map.current?.moveTo(
      createMapRegion(toMapCoordinates(coordinates), isInternationalProperty ? CITY_SPAN : STREET_SPAN),
    );
  const toggleSheet = (opens: boolean) => {
    opensAutomatically.current = false;
    Keyboard.dismiss();
    setOpen(opens);
  };
  const edit = () => {
    // The sheet may still contain a location that the user selected earlier but didn't confirm. Show that location on
    // the map.
    moveMapTo(form.selectedLocation?.coordinates ?? mainPart?.coordinates);
    toggleSheet(true);
  };
  const leaveSheet = () => {
    moveMapTo(mainPart?.coordinates);
    toggleSheet(false);
  };

  const returnResult = () => {
    toggleSheet(false);
    setAddressParts(form.addressParts);
    setPreviousScreenParams(navigation, { value: form.result });
  };
  const lookUpCoordinates = (request: NonNullable<typeof form.coordinatesRequest>) =>
    send(request, {
      onSuccess: ({ coordinates }) => {
        const newCoordinates = Array.isArray(coordinates) ? coordinates.map(String) : [];
        if (newCoordinates.every(Boolean)) {
          form.setCoordinates(newCoordinates);
          moveMapTo(newCoordinates);
        }
        returnResult();
        dispatch(CoordinatesActions.resetCoordinates());
      },
      // A property needs coordinates, so if the address wasn't found, the user has to correct it. Other ads use the
      // position of the pin.
      onFailure: (message) => {
        if (isProperties) return;
        warn(message);
        returnResult();
      },
    });
  const confirm = () => {
    if (!form.check(form.fields)) return;
    Keyboard.dismiss();
    setAddressParts(form.addressParts);
    const request = form.coordinatesRequest;
    if (request) lookUpCoordinates(request);
    else returnResult();
  };

  // For a city abroad no address is entered, so look up its coordinates immediately.
  const locateCity = useEffectEvent(() => {
    if (
      isInternationalProperty &&
      form.selectedLocation &&
      !form.selectedLocation.coordinates &&
      form.coordinatesRequest
    )
      lookUpCoordinates(form.coordinatesRequest);
  });
  useEffect(() => locateCity(), []);

  const openList = (field: FormFieldSpec) => {
    const { values } = form.state;
    const emptyParent = field.dependency?.parentValues.find(({ id }) => isEmptyValue(values[id]));
    if (emptyParent) return warn(t(`formValidation:${emptyParent.message}`));
    const fieldOptions = getFieldOptions(field, form.state) ?? [];
    if (!fieldOptions[0]?.id) return warn(t('alertZel:noItems'));
    setList({ field, options: fieldOptions, selectedId: getSelectedId(values[field.name]) });
    setPicking(true);
  };
  const selectOption = (option: FilterOption) => {
    if (!list.field) return;
    form.selectOption(list.field, option);
    if (form.selectedLocation?.coordinates && list.field.name === form.mainFieldName)
      moveMapTo(form.selectedLocation.coordinates);
  };

  const [formContext] = useState(
    (): FormModelContextValue => ({
      form,
      label: (key) => t(`adForm:${key}`),
      message: (key, values) => t(`formValidation:${key}`, values),
      openPicker: openList,
      renderInput: renderSheetInput,
    }),
  );
  return (
    <ScreenLayout header={{ headerTitle: t('adForm:location') }} busy={busy} hasBottomInset>
      <View style={styles.map}>
        <MarkerMap
          ref={map}
          initialRegion={createMapRegion(
            toMapCoordinates(mainPart?.coordinates),
            showsWholeCountry ? COUNTRY_SPAN : STREET_SPAN,
          )}
          pin={
            hasFixedPin
              ? {
                  ...toMapCoordinates(mainPart?.coordinates),
                  title: String(mainPart?.value ?? ''),
                  isTipAnchored: true,
                }
              : undefined
          }
          zoomButtons
          onReady={() => opensAutomatically.current && setOpen(true)}
          onTouch={Keyboard.dismiss}
          onRegionChange={({ latitude, longitude }) => {
            if (isPinMovable) form.setCoordinates([String(longitude), String(latitude)]);
          }}
        />
        {isPinMovable && (
          <View style={styles.centerMarker}>
            <VectorIcon name="ic_location-fill" size={PIN_SIZE} color={styles.pin.color} style={styles.pin} />
          </View>
        )}
      </View>
      <LocationInfo
        valueArray={addressParts}
        toggleEditView={edit}
        isInternationalProperty={isInternationalProperty}
        isProperties={isProperties}
        additionalInfo={additionalInfo}
      />
      <FormModelContext value={formContext}>
        <LocationEdit
          isOpen={isOpen}
          height={form.sheetHeight}
          locationFields={form.fields}
          toggleEditView={leaveSheet}
          confirmOption={confirm}
        />
      </FormModelContext>
      <LocationPicker
        modalVisible={isPicking}
        options={list.options}
        selectedId={list.selectedId}
        selectedOption={selectOption}
        hideModal={() => setPicking(false)}
      />
    </ScreenLayout>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  map: { flex: 1 },
  // Moves the pin up so that its tip is in the middle of the map.
  centerMarker: {
    position: 'absolute',
    left: '50%',
    top: '50%',
    marginLeft: -PIN_SIZE / 2,
    marginTop: -0.8 * PIN_SIZE,
    pointerEvents: 'none',
  },
  // A white outline, because the blue pin is hard to see on a dark map. iOS only draws it if `textShadowOffset` is set.
  pin: {
    color: colors.mapPinColor,
    textShadowColor: colors.white,
    textShadowRadius: 5,
    textShadowOffset: { width: 0, height: 0 },
  },
}));
