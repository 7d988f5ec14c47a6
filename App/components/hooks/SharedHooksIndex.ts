export { useAppDispatch, useAppSelector } from './storeHooks';
export { useInputRightComponent } from './useInputRightComponent';
export { useRegisterDevice } from './useRegisterDevice';
export { useScrollViewRef } from './useScrollViewRef';
