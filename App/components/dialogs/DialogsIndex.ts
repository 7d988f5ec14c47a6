/** Every dialog by name, also those that live with the components that open them. */

export { ZelAlert } from '@/components/alert/ZelAlert';
export { DatePickerModal } from '@/components/pickers/DatePickerModal';
export { DeleteModal } from './DeleteModal';
export { LocationPicker } from './LocationPicker';
