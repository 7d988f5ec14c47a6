/** Barrel file for code outside this repository. The app itself imports each hook from its own file. */
export { useFormInput } from '@/components/inputs/useFormInput';
export { useGallery } from '@/components/media/useGallery';
export { useAdListingHook } from '@/components/myAds/useAdListingHook';
export { useSignInHook } from '@/screens/SignIn/useSignInHook';
export { useAdNavigation } from './useAdNavigation';
export { useAnimatedScrollView } from './useAnimatedScrollView';
export { useListSearch } from './useListSearch';
export { useMyAdsInitialDispatch } from './useMyAdsInitialDispatch';
export { useSkeletonLoading } from './useSkeletonLoading';
export { useSoftInputKeyboardDisable, useSoftInputKeyboardEnable } from './useSoftInputAvoider';
export { useSoftInputKeyboard } from './useSoftInputKeyboard';
export { useThrottle } from './useThrottle';
export { useThrottledCallback as useDebounce } from './useThrottledCallback';
export { useUpdateChecker } from './useUpdateChecker';
