import type { BackEnd } from '@/config/BackEnds';
import type { Id } from '@/services/records/readers';
import { feature, none } from '../feature';

const idle = { fetching: false };

const send = () => ({ fetching: true });
const aboutUser = (data: { user_id: Id }) => ({ data });

export const {
  Actions: ReportAdPostActions,
  Types: ReportAdPostType,
  Reducer: ReportAdPostReducer,
} = feature({
  state: idle,
  actions: {
    reportAdRequest: (data: { entity_id: Id; zelNextCategory: BackEnd }) => ({ data }),
    reportUserRequest: aboutUser,
    blockUserRequest: aboutUser,
    resetReportAd: none,
  },
  on: { reportAdRequest: send, reportUserRequest: send, blockUserRequest: send, resetReportAd: () => idle },
});
