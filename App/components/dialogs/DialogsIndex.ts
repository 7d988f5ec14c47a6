/** Public index of the dialogs. App code imports each dialog from its own file instead. */

export { ZelAlert } from '@/components/alert/ZelAlert';
export { DatePickerModal } from '@/components/pickers/DatePickerModal';
export { SearchHistoryModal } from '@/components/searchHistory/SearchHistoryModal';
export { DeleteModal } from './DeleteModal';
export { LocationPicker } from './LocationPicker';
