export { ZelAlert } from '@/components/alert';
export { DatePickerModal } from '@/components/pickers';
export { DeleteModal } from './DeleteModal';
export { LocationPicker } from './LocationPicker';
