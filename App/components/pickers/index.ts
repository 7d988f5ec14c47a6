export { DatePickerModal } from './DatePickerModal';
export { dateFormats, formatDate, generateWarrantyYears } from './dates';
export { FormDatePicker } from './FormDatePicker';
export { FormGenderPicker } from './FormGenderPicker';
export { GenderPicker } from './GenderPicker';
