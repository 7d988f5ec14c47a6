/** Barrel file for code outside this repository. The app itself imports each dialog from its own file. */

export { PhoneSelectionModal } from '@/components/adDetail/PhoneSelectionModal';
export { ZelAlert } from '@/components/alert/ZelAlert';
export { DatePickerModal } from '@/components/pickers/DatePickerModal';
export { SearchHistoryModal } from '@/components/searchHistory/SearchHistoryModal';
export { DeleteModal } from './DeleteModal';
export { LocationPicker } from './LocationPicker';
