export type { DropDownOption } from './Select';
export { ZelDropDown } from './ZelDropDown';
