export { DeleteModal } from './DeleteModal';
export { LocationPicker } from './LocationPicker';
