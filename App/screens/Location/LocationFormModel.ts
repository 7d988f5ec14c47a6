import type { UnknownAction } from '@reduxjs/toolkit';
import { IFieldTypes } from '@/config/AdFormConstants';
import {
  CountryFields,
  CountryModal,
  LocationAdditionalFields,
  LocationField,
  LocationModal,
  PropertiesLocationFields,
  parsePropertyLocationId,
} from '@/forms/ads/locationFields';
import { FormModel, toSelectedOption } from '@/forms/FormModel';
import { getFieldOptions } from '@/forms/fieldOptions';
import {
  type FormFieldSpec,
  type FormValues,
  getSelectedId,
  getSelectedOptions,
  isSelectedOptionsValue,
  type OptionListsByKey,
  toSelectedOptionsValue,
} from '@/forms/formSpec';
import { isEmptyValue } from '@/forms/validateField';
import type { LocationFieldValue, RootStackParams } from '@/navigation/params';
import type { FilterOption } from '@/services/records/options';
import { CoordinatesActions } from '@/store/coordinates/slice';

export type LocationFormParams = RootStackParams['LocationSelection'];

/** Returns the fields of the form, and the height of the sheet that shows them, in percent of the screen's height. */
function getLocationForm({ isInternationalProperty, isProperties, additionalInfo = true }: LocationFormParams) {
  if (isInternationalProperty) return { fields: CountryFields, sheetHeight: 40 };
  if (!additionalInfo) return { fields: LocationField, sheetHeight: 20 };
  return isProperties
    ? { fields: PropertiesLocationFields, sheetHeight: 50 }
    : { fields: LocationAdditionalFields, sheetHeight: 40 };
}

/**
 * Returns the name of the field that determines the position on the map: the city for a property abroad, otherwise the
 * location.
 */
export const getLocationOrCityFieldName = ({
  isInternationalProperty,
}: Pick<LocationFormParams, 'isInternationalProperty'>) =>
  isInternationalProperty ? CountryModal.CITY : LocationModal.LOCATION;

const getCoordinates = ({ long, lat }: FilterOption) => (long && lat ? [String(long), String(lat)] : undefined);

export class LocationFormModel extends FormModel {
  readonly mainFieldName: string;
  readonly sheetHeight: number;

  constructor(
    private readonly params: LocationFormParams,
    options: OptionListsByKey | undefined,
    dispatch: (action: UnknownAction) => void,
  ) {
    const { fields, sheetHeight } = getLocationForm(params);
    // The screen that opened the map passes the options for the location. All other option lists come from the store.
    const { dataKey = '' } = fields.find(({ name }) => name === LocationModal.LOCATION) ?? {};
    const optionLists = { ...options, ...(dataKey && params.options.length && { [dataKey]: params.options }) };
    super(fields, { path: [], isEditing: true, lockedFields: [], options: optionLists }, dispatch);
    this.mainFieldName = getLocationOrCityFieldName(params);
    this.sheetHeight = sheetHeight;
    for (const field of fields) this.#fillField(field, params.selectedValues);
    // The user has just selected the location from a list, so it has no zone yet.
    if (params.skipPrev) this.#selectFirstZone();
  }

  #fillField(field: FormFieldSpec, values: readonly LocationFieldValue[] = []) {
    const { name } = field;
    const entry = values.find((value) => value.field === name);
    if (!entry) return;
    if (field.type === IFieldTypes.CHECKBOX) return this.fill({ [name]: entry.value === true });
    if (field.type === IFieldTypes.INPUT) return this.fill({ [name]: String(entry.value ?? '') });
    const list = getFieldOptions(field, this.state);
    // If the options haven't loaded, keep the current value.
    const option = list
      ? list.find(({ id }) => String(id) === String(entry.id))
      : { id: entry.id ?? '', name: String(entry.value ?? '') };
    if (option?.id) this.fill({ [name]: this.#toFieldValue(field, option, entry.coordinates) });
  }

  #toFieldValue(field: FormFieldSpec, option: FilterOption, coordinates?: readonly string[] | null) {
    const { name } = field;
    // The coordinates of a property are those of its full address, not of its location. The server looks them up.
    const hasOptionCoordinates = name === this.mainFieldName && !this.params.isProperties;
    const optionCoordinates = hasOptionCoordinates ? getCoordinates(option) : undefined;
    return toSelectedOptionsValue([
      { ...toSelectedOption(field, option, name), coordinates: coordinates ?? optionCoordinates },
    ]);
  }

  get selectedLocation() {
    return getSelectedOptions(this.state.values[this.mainFieldName])[0];
  }

  /** Changes the coordinates of the selected location: longitude, then latitude. */
  setCoordinates(coordinates: readonly string[]) {
    if (this.selectedLocation)
      this.fill({ [this.mainFieldName]: toSelectedOptionsValue([{ ...this.selectedLocation, coordinates }]) });
  }

  /** Selects an option, and clears the address that belonged to the previous location. */
  selectOption(field: FormFieldSpec, option: FilterOption) {
    const { isInternationalProperty, isProperties } = this.params;
    const { name } = field;
    const address = { street: '', building: '', ...(!isProperties && { [LocationModal.ZONES]: undefined }) };
    this.fill(isInternationalProperty ? { [CountryModal.CITY]: undefined } : address);
    this.change(name, this.#toFieldValue(field, option));
    if (name === this.mainFieldName) this.#selectFirstZone();
  }

  /** Selects the first zone of the location, because most locations have only one. */
  #selectFirstZone() {
    const zones = this.fields.find(({ name }) => name === LocationModal.ZONES);
    const [firstZone] = (zones && getFieldOptions(zones, this.state)) || [];
    if (zones && firstZone?.id) this.change(LocationModal.ZONES, this.#toFieldValue(zones, firstZone));
  }

  /** The selected location and its address, as the panel below the map shows them. */
  get addressParts(): readonly LocationFieldValue[] {
    return Object.entries(this.state.values).flatMap(([field, value]): LocationFieldValue[] => {
      if (isSelectedOptionsValue(value)) return getSelectedOptions(value).map((entry) => ({ ...entry, field }));
      return typeof value === 'string' || typeof value === 'boolean' ? [{ field, value }] : [];
    });
  }

  /** The Redux action that requests the coordinates of the address. Undefined if the address is incomplete. */
  get coordinatesRequest() {
    const { values } = this.state;
    const [street, building] = [this.text('street'), this.text('building')];
    if (this.params.isProperties || this.params.isInternationalProperty) {
      const [country, city] = [CountryModal.COUNTRY, CountryModal.CITY].map((name) => getSelectedId(values[name]));
      const { zoneId } = parsePropertyLocationId(this.selectedLocation?.id);
      return CoordinatesActions.getPropertiesCoordinates(zoneId, building, street, country, city);
    }
    const isEmpty = ({ name, type }: FormFieldSpec) =>
      isEmptyValue(type === IFieldTypes.INPUT ? this.text(name) : values[name]);
    if (this.fields.some(isEmpty)) return undefined;
    const zone = getSelectedOptions(values[LocationModal.ZONES])[0]?.value;
    return CoordinatesActions.getCoordinates(
      this.selectedLocation?.id,
      this.selectedLocation?.value,
      zone,
      building,
      street,
    );
  }

  /** The values to return to the ad's form. `params.key` is the name that the location field has in that form. */
  get result(): FormValues {
    const { values } = this.state;
    const getResultName = (name: string) => (name === this.mainFieldName && this.params.key) || name;
    return Object.fromEntries(this.fields.map(({ name }) => [getResultName(name), values[name] ?? null]));
  }
}
