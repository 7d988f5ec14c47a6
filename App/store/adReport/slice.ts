import type { BackEndId } from '@/config/BackEnds';
import type { Id } from '@/services/records/schema';
import { createEmptyPayload, feature } from '../feature';

const initialState = { fetching: false };

const startReport = () => ({ fetching: true });
const createUserPayload = (data: { user_id: Id }) => ({ data });

export const {
  Actions: ReportAdPostActions,
  Types: ReportAdPostType,
  Reducer: ReportAdPostReducer,
} = feature({
  state: initialState,
  actions: {
    reportAdRequest: (data: { entity_id: Id; zelNextCategory: BackEndId }) => ({ data }),
    reportUserRequest: createUserPayload,
    blockUserRequest: createUserPayload,
    resetReportAd: createEmptyPayload,
  },
  on: {
    reportAdRequest: startReport,
    reportUserRequest: startReport,
    blockUserRequest: startReport,
    resetReportAd: () => initialState,
  },
});
