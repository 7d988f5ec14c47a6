/** Every dialog by name, also those that live with the components that open them. */

export { ZelAlert } from '@/components/alert';
export { DatePickerModal } from '@/components/pickers';
export * from '.';
