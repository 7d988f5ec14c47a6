import { usePreventRemove } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { LocationPicker } from '@/components/dialogs/LocationPicker';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useRequest } from '@/components/hooks/useRequest';
import { useSoftInputKeyboardDisable } from '@/components/hooks/useSoftInputAvoider';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { LocationInfo } from '@/components/map/LocationInfo';
import { around, STREETS, spotOf } from '@/components/map/places';
import { Screen } from '@/components/Screen';
import { FlashMessageType } from '@/config/CommonEnums';
import { isEmpty } from '@/forms/checkField';
import { FormContext, type FormParts } from '@/forms/FormContext';
import { optionsOf } from '@/forms/fieldOptions';
import { type FormFieldSpec, pickedId } from '@/forms/formSpec';
import { t } from '@/i18n/translate';
import { tellBelow } from '@/navigation/answerBelow';
import type { PlaceEntry, ScreenProps } from '@/navigation/params';
import type { MapHandle } from '@/platform/mapTypes';
import { PlaceMap } from '@/platform/PlaceMap';
import type { FilterOption } from '@/services/records/options';
import type { Id } from '@/services/records/readers';
import { AdOptionsListSelector } from '@/store/adOptions/selectors';
import { CoordinatesActions, CoordinatesTypes } from '@/store/coordinates/slice';
import { themedStyles } from '@/theme/themedStyles';
import { showFlashMessage } from '@/utils/flash';
import { LocationEdit } from './LocationEdit';
import { PlaceForm } from './placeForm';
import { drawSheetInput } from './sheetInput';

const WIDE = { latitudeDelta: 2, longitudeDelta: 2 };
const CITY = { latitudeDelta: 0.5, longitudeDelta: 0.4 };

const warn = (message: string) => showFlashMessage({ message, alertType: FlashMessageType.WARNING });

type List = { field?: FormFieldSpec; options: readonly FilterOption[]; selectedId?: Id };

const PIN = 50;

/** The share of the screen that the sheet takes for so many fields, in percent. */
function sheetHeight(fields: number, isProperties: boolean) {
  if (fields === 1) return 20;
  return 10 * (fields + Number(fields === 2) + Number(isProperties));
}

/**
 * A place on the map, and a sheet to tell it in full. Each time that this is done, the form below gets the values; the
 * screen stays until the user goes back.
 */
export default function LocationSelection({ navigation, route: { params } }: ScreenProps<'LocationSelection'>) {
  const { isInternationalProperty = false, additionalInfo = true, skipPrev = false } = params;
  const isProperties = params.isProperties || isInternationalProperty;
  const dispatch = useAppDispatch();
  const styles = useStyle();
  const { options } = useAppSelector((state) =>
    AdOptionsListSelector(state, params.zelNextCategory === 'vehicles', isProperties),
  );
  const [form] = useState(() => new PlaceForm(params, options, dispatch));
  const [parts, setParts] = useState(form.parts);
  const [isOpen, setOpen] = useState(false);
  const [list, setList] = useState<List>({ options: [] });
  const [isPicking, setPicking] = useState(false);
  const map = useRef<MapHandle>(null);
  const opensItself = useRef(skipPrev && !isInternationalProperty);
  const { busy, send } = useRequest({
    success: CoordinatesTypes.GET_COORDINATES_SUCCESS,
    failure: isProperties ? CoordinatesTypes.RESET_COORDINATES : CoordinatesTypes.GET_COORDINATES_FAILURE,
  });
  useSoftInputKeyboardDisable();
  usePreventRemove(busy, () => warn(t('adForm:locationSaved')));

  const shown = parts.find(({ field }) => field === form.main);
  const isAimed = isOpen && !isProperties && !isInternationalProperty;
  const isWide = isInternationalProperty || (isProperties && !shown?.coordinates);
  const showPlace = (coordinates: PlaceEntry['coordinates']) =>
    map.current?.moveTo(around(spotOf(coordinates), isInternationalProperty ? CITY : STREETS));
  const toggleSheet = (opens: boolean) => {
    opensItself.current = false;
    Keyboard.dismiss();
    setOpen(opens);
  };
  const edit = () => {
    // What was left unconfirmed in the sheet is still there.
    showPlace(form.place?.coordinates ?? shown?.coordinates);
    toggleSheet(true);
  };
  const leaveSheet = () => {
    showPlace(shown?.coordinates);
    toggleSheet(false);
  };

  const handBack = () => {
    toggleSheet(false);
    setParts(form.parts);
    tellBelow(navigation, { value: form.answer });
  };
  const lookUp = (request: NonNullable<typeof form.lookUp>) =>
    send(request, {
      onSuccess: ({ coordinates }) => {
        const pair = Array.isArray(coordinates) ? coordinates.map(String) : [];
        if (pair.every(Boolean)) {
          form.movePlace(pair);
          showPlace(pair);
        }
        handBack();
        dispatch(CoordinatesActions.resetCoordinates());
      },
      // A property must lie somewhere, so the user tries again. Another ad keeps the place that was seen.
      onFailure: (message) => {
        if (isProperties) return;
        warn(message);
        handBack();
      },
    });
  const confirm = () => {
    if (!form.check(form.fields)) return;
    Keyboard.dismiss();
    setParts(form.parts);
    const request = form.lookUp;
    if (request) lookUp(request);
    else handBack();
  };

  // A city abroad that has just been picked needs no more words.
  const locateCity = useEffectEvent(() => {
    if (isInternationalProperty && form.place && !form.place.coordinates && form.lookUp) lookUp(form.lookUp);
  });
  useEffect(() => locateCity(), []);

  const openList = (field: FormFieldSpec) => {
    const { values } = form.state;
    const missing = field.dependency?.parentValues.find(({ id }) => isEmpty(values[id]));
    if (missing) return warn(t(`formValidation:${missing.message}`));
    const choices = optionsOf(field, form.state) ?? [];
    if (!choices[0]?.id) return warn(t('alertZel:noItems'));
    setList({ field, options: choices, selectedId: pickedId(values[field.name]) });
    setPicking(true);
  };
  const choose = (option: FilterOption) => {
    if (!list.field) return;
    form.choose(list.field, option);
    if (form.place?.coordinates && list.field.name === form.main) showPlace(form.place.coordinates);
  };

  const [formParts] = useState(
    (): FormParts => ({
      form,
      label: (key) => t(`adForm:${key}`),
      message: (key, values) => t(`formValidation:${key}`, values),
      open: openList,
      drawInput: drawSheetInput,
    }),
  );
  return (
    <Screen header={{ headerTitle: t('adForm:location') }} busy={busy} aboveHomeLine>
      <View style={styles.map}>
        <PlaceMap
          ref={map}
          start={around(spotOf(shown?.coordinates), isWide ? WIDE : STREETS)}
          pin={
            isAimed || (isInternationalProperty && !shown?.coordinates)
              ? undefined
              : { ...spotOf(shown?.coordinates), title: String(shown?.value ?? ''), tip: true }
          }
          zoomButtons
          onReady={() => opensItself.current && setOpen(true)}
          onTouch={Keyboard.dismiss}
          onMove={({ latitude, longitude }) => {
            if (isAimed) form.movePlace([String(longitude), String(latitude)]);
          }}
        />
        {isAimed && (
          <View style={styles.aim}>
            <VectorIcon name="ic_location-fill" size={PIN} color={styles.pin.color} style={styles.pin} />
          </View>
        )}
      </View>
      <LocationInfo
        valueArray={parts}
        toggleEditView={edit}
        isInternationalProperty={isInternationalProperty}
        isProperties={isProperties}
        additionalInfo={additionalInfo}
      />
      <FormContext value={formParts}>
        <LocationEdit
          isOpen={isOpen}
          height={sheetHeight(form.fields.length, isProperties)}
          locationFields={form.fields}
          toggleEditView={leaveSheet}
          confirmOption={confirm}
        />
      </FormContext>
      <LocationPicker
        modalVisible={isPicking}
        options={list.options}
        selectedId={list.selectedId}
        selectedOption={choose}
        hideModal={() => setPicking(false)}
      />
    </Screen>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  map: { flex: 1 },
  // Moves the pin up so that its tip is in the middle of the map.
  aim: {
    position: 'absolute',
    left: '50%',
    top: '50%',
    marginLeft: -PIN / 2,
    marginTop: -0.8 * PIN,
    pointerEvents: 'none',
  },
  // A white edge: the blue pin is hard to see on a dark map. An iPhone draws none without an offset.
  pin: {
    color: colors.mapPinColor,
    textShadowColor: colors.white,
    textShadowRadius: 5,
    textShadowOffset: { width: 0, height: 0 },
  },
}));
