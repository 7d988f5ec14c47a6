/** Public index of the dialogs, including those that are defined in other folders. */

export { ZelAlert } from '@/components/alert/ZelAlert';
export { DatePickerModal } from '@/components/pickers/DatePickerModal';
export { SearchHistoryModal } from '@/components/searchHistory/SearchHistoryModal';
export { DeleteModal } from './DeleteModal';
export { LocationPicker } from './LocationPicker';
