/** Public exports of the shared hooks, for code outside the app. `SharedHooksIndex` exports more of them. */
export { useFormInput } from '@/components/inputs/useFormInput';
export { useGallery } from '@/components/media/useGallery';
export { useAdNavigation } from './useAdNavigation';
export { useAnimatedScrollView } from './useAnimatedScrollView';
export { useDebounce } from './useDebounce';
export { useListSearch } from './useListSearch';
export { useMyAdsInitialDispatch } from './useMyAdsInitialDispatch';
export { useSkeletonLoading } from './useSkeletonLoading';
export { useSoftInputKeyboardDisable, useSoftInputKeyboardEnable } from './useSoftInputAvoider';
export { useSoftInputKeyboard } from './useSoftInputKeyboard';
export { useThrottle } from './useThrottle';
export { useUpdateChecker } from './useUpdateChecker';
