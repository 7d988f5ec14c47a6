export { AlertContext, AlertProvider } from './AlertProvider';
export { alertOptions } from './alertOptions';
export { useSafeAreaTop } from './useSafeAreaTop';
export { type AlertHandle, type AlertOptions, ZelAlert } from './ZelAlert';
