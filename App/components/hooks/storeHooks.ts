import type { ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from '@/store/RootReducers';

export const useAppDispatch = useDispatch.withTypes<ThunkDispatch<RootState, unknown, UnknownAction>>();

/** Draws the component again when the selected value is another one than before. */
export const useAppSelector = useSelector.withTypes<RootState>();
