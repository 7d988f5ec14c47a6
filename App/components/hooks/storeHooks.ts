import { useDispatch, useSelector } from 'react-redux';
import type { AppDispatch, RootState } from '@/store/RootReducers';

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();

/** Draws the component again when the selected value is another one than before. */
export const useAppSelector = useSelector.withTypes<RootState>();
