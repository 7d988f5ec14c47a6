import type { UnknownAction } from '@reduxjs/toolkit';
import { IFieldTypes } from '@/config/AdFormConstants';
import {
  CountryFields,
  CountryModal,
  idsIn,
  LocationAdditionalFields,
  LocationField,
  LocationModal,
  PropertiesLocationFields,
} from '@/forms/ads/locationFields';
import { isEmpty } from '@/forms/checkField';
import { entryOf, Form } from '@/forms/Form';
import { optionsOf } from '@/forms/fieldOptions';
import {
  entriesOf,
  type FormFieldSpec,
  type FormValues,
  isPicked,
  type OptionSource,
  pick,
  pickedId,
} from '@/forms/formSpec';
import type { PlaceEntry, RootStackParams } from '@/navigation/params';
import type { FilterOption } from '@/services/records/options';
import { CoordinatesActions } from '@/store/coordinates/slice';

export type PlaceParams = RootStackParams['LocationSelection'];

/** Which fields a place has: a city abroad, or an address with as much of it as the ad's kind asks for. */
function placeFields({ isInternationalProperty, isProperties, additionalInfo = true }: PlaceParams) {
  if (isInternationalProperty) return CountryFields;
  if (!additionalInfo) return LocationField;
  return isProperties ? PropertiesLocationFields : LocationAdditionalFields;
}

/** The field that says where the place lies. */
export const placeName = ({ isInternationalProperty }: Pick<PlaceParams, 'isInternationalProperty'>) =>
  isInternationalProperty ? CountryModal.CITY : LocationModal.LOCATION;

const pairOf = ({ long, lat }: FilterOption) => (long && lat ? [String(long), String(lat)] : undefined);

/** A place of the form, and what can be done with it. */
export class PlaceForm extends Form {
  /** The field that says where the place lies. */
  readonly main: string;

  constructor(
    private readonly params: PlaceParams,
    options: OptionSource | undefined,
    dispatch: (action: UnknownAction) => void,
  ) {
    const fields = placeFields(params);
    const main = placeName(params);
    // The screen that asks for a place also passes its options.
    const { dataKey = '' } = fields.find(({ name }) => name === LocationModal.LOCATION) ?? {};
    const known = { ...options, ...(dataKey && params.options.length && { [dataKey]: params.options }) };
    super(fields, { path: [], isEditing: true, locked: [], options: known }, dispatch);
    this.main = main;
    for (const field of fields) this.#fillFrom(field, params.selectedValues);
    if (params.skipPrev) this.#chooseZone();
  }

  #fillFrom(field: FormFieldSpec, given: readonly PlaceEntry[] = []) {
    const { name } = field;
    const entry = given.find((one) => one.field === name);
    if (!entry) return;
    if (field.type === IFieldTypes.CHECKBOX) return this.fill({ [name]: entry.value === true });
    if (field.type === IFieldTypes.INPUT) return this.fill({ [name]: String(entry.value ?? '') });
    const list = optionsOf(field, this.state);
    // A list that has not come takes nothing away.
    const option = list
      ? list.find(({ id }) => String(id) === String(entry.id))
      : { id: entry.id ?? '', name: String(entry.value ?? '') };
    if (option?.id) this.fill({ [name]: this.#valueOf(field, option, entry.coordinates) });
  }

  #valueOf(field: FormFieldSpec, option: FilterOption, coordinates?: readonly string[] | null) {
    const { name } = field;
    const own = name === this.main && !this.params.isProperties ? pairOf(option) : undefined;
    return pick([{ ...entryOf(field, option, name), coordinates: coordinates ?? own }]);
  }

  get place() {
    return entriesOf(this.state.values[this.main])[0];
  }

  /** The pin stands somewhere else now: longitude, then latitude. */
  movePlace(coordinates: readonly string[]) {
    if (this.place) this.fill({ [this.main]: pick([{ ...this.place, coordinates }]) });
  }

  /** The user picks an option; what was said of the former place goes. */
  choose(field: FormFieldSpec, option: FilterOption) {
    const { isInternationalProperty, isProperties } = this.params;
    const { name } = field;
    const address = { street: '', building: '', ...(!isProperties && { [LocationModal.ZONES]: undefined }) };
    this.fill(isInternationalProperty ? { [CountryModal.CITY]: undefined } : address);
    this.change(name, this.#valueOf(field, option));
    if (name === this.main) this.#chooseZone();
  }

  /** Most places have one zone. */
  #chooseZone() {
    const zones = this.fields.find(({ name }) => name === LocationModal.ZONES);
    const [first] = (zones && optionsOf(zones, this.state)) || [];
    if (zones && first?.id) this.change(LocationModal.ZONES, this.#valueOf(zones, first));
  }

  /** The values one by one, for the panel under the map. */
  get parts(): readonly PlaceEntry[] {
    return Object.entries(this.state.values).flatMap(([field, value]): PlaceEntry[] => {
      if (isPicked(value)) return entriesOf(value).map((entry) => ({ ...entry, field }));
      return typeof value === 'string' || typeof value === 'boolean' ? [{ field, value }] : [];
    });
  }

  /** Asks where the place lies; nothing while it is not told in full. */
  get lookUp() {
    const { values } = this.state;
    const [street, building] = [this.text('street'), this.text('building')];
    if (this.params.isProperties || this.params.isInternationalProperty) {
      const [country, city] = [CountryModal.COUNTRY, CountryModal.CITY].map((name) => pickedId(values[name]));
      const { zoneId } = idsIn(this.place?.id);
      return CoordinatesActions.getPropertiesCoordinates(zoneId, building, street, country, city);
    }
    if (this.fields.some(({ name }) => isEmpty(values[name]))) return undefined;
    const zone = entriesOf(values[LocationModal.ZONES])[0]?.value;
    return CoordinatesActions.getCoordinates(this.place?.id, this.place?.value, zone, building, street);
  }

  /** What the form below gets: every field, the place under the name that it has there. */
  get answer(): FormValues {
    const { values } = this.state;
    const nameOf = (name: string) => (name === this.main && this.params.key) || name;
    return Object.fromEntries(this.fields.map(({ name }) => [nameOf(name), values[name] ?? null]));
  }
}
