import type { RootState } from '../RootReducers';

export const AdReportErrorSelector = (state: RootState) => state.adReport;
