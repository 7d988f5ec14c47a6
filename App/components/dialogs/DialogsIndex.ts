/** Every dialog by name, also those that live with the components that open them. */

export { ZelAlert } from '@/components/alert/ZelAlert';
export { DatePickerModal } from '@/components/pickers/DatePickerModal';
export { SearchHistoryModal } from '@/components/searchHistory/SearchHistoryModal';
export { DeleteModal } from './DeleteModal';
export { LocationPicker } from './LocationPicker';
