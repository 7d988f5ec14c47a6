import { REWARDS_SUBSCRIPTION_STATUS, REWARDS_SUBSCRIPTION_TYPE_ID } from '@rewards/config/RewardsConstants';
import { DAY_MS } from './seededRandom';

const { ACTIVE, EXPIRED, PENDING } = REWARDS_SUBSCRIPTION_STATUS;
const { BASIC, REGULAR, DORAR, TRIAL } = REWARDS_SUBSCRIPTION_TYPE_ID;

export const formatDateAfter = (start: Date, days: number) =>
  new Date(start.getTime() + days * DAY_MS).toISOString().slice(0, 10);

interface RewardsAccountRow {
  plan?: { status: REWARDS_SUBSCRIPTION_STATUS; days: number; subscriptionTypeId: REWARDS_SUBSCRIPTION_TYPE_ID };
  points?: number;
  merchant?: string;
  /** Merchant plans: type, number of offers left, and days until the plan ends (missing if it doesn't end). */
  plans?: [kind: number, budget: number, days?: number][];
  hasIncompleteProfile?: boolean;
}

/** Test accounts with rewards data, by username. All other accounts have no plan. */
export const rewardsTestAccounts: Record<string, RewardsAccountRow> = {
  subscriber: { plan: { status: ACTIVE, days: 200, subscriptionTypeId: BASIC }, points: 40 },
  lapsed: { plan: { status: EXPIRED, days: -9, subscriptionTypeId: BASIC }, points: 12.5 },
  tester: { plan: { status: ACTIVE, days: 6, subscriptionTypeId: TRIAL } },
  unpaid: { plan: { status: PENDING, days: 30, subscriptionTypeId: BASIC } },
  merchant: { merchant: 'Corner Kitchen', plans: [[REGULAR, 20, 240]] },
  alacarte: {
    merchant: 'Pop-up Grill',
    plans: [
      [REGULAR, 4, -30],
      [DORAR, 3],
    ],
  },
  twoplans: {
    merchant: 'Date & Fig',
    plans: [
      [REGULAR, 5, 120],
      [DORAR, 2],
    ],
  },
  spent: { merchant: 'Sold Out Sweets', plans: [[REGULAR, 0, 90]] },
  ended: {
    merchant: 'Last Season',
    plans: [
      [REGULAR, 10, -20],
      [DORAR, 0],
    ],
  },
  incomplete: { merchant: 'New Corner', plans: [[REGULAR, 10, 300]], hasIncompleteProfile: true },
  nomail: {
    merchant: 'Quiet Tea Room',
    plans: [
      [REGULAR, 1, 300],
      [DORAR, 2],
    ],
  },
  undecided: { merchant: 'Opening Soon' },
};

/** An account's data in the rewards service. Most accounts have no plan. */
export type RewardsAccount = ReturnType<typeof makeRewardsAccount>;

export function makeRewardsAccount(start: Date, username: string) {
  const { plan, points = 0, merchant, plans = [], hasIncompleteProfile } = rewardsTestAccounts[username] ?? {};
  return {
    merchant,
    hasIncompleteProfile,
    points,
    plan: plan && {
      status: plan.status,
      subscriptionTypeId: plan.subscriptionTypeId,
      endDate: formatDateAfter(start, plan.days),
    },
    merchantPlans: plans.map(([subscriptionTypeId, subscriptionOfferBudget, days], index) => ({
      id: index + 1,
      startDate: formatDateAfter(start, -100),
      // In a plan without an end, each offer lasts a week at most.
      ...(days === undefined ? { duration: 7 } : { endDate: formatDateAfter(start, days) }),
      subscriptionOfferBudget,
      subscriptionTypeId,
    })),
  };
}
