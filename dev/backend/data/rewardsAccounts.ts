import { REWARDS_SUBSCRIPTION_STATUS, REWARDS_SUBSCRIPTION_TYPE_ID } from '@rewards/config/RewardsConstants';

const { ACTIVE, EXPIRED, PENDING } = REWARDS_SUBSCRIPTION_STATUS;
const { BASIC, REGULAR, DORAR, TRIAL } = REWARDS_SUBSCRIPTION_TYPE_ID;

export const laterDay = (start: Date, days: number) =>
  new Date(start.getTime() + days * 24 * 60 * 60 * 1000).toISOString().slice(0, 10);

interface CustomerPlan {
  status: REWARDS_SUBSCRIPTION_STATUS;
  endDate: string;
  subscriptionTypeId: REWARDS_SUBSCRIPTION_TYPE_ID;
}

interface MerchantPlan {
  id: number;
  startDate: string;
  endDate?: string;
  /** In days. */
  duration?: number;
  subscriptionOfferBudget: number;
  subscriptionTypeId: REWARDS_SUBSCRIPTION_TYPE_ID;
}

/** What the rewards service keeps of an account; most accounts have none of it. */
export interface RewardsAccount {
  plan?: CustomerPlan;
  points: number;
  /** The merchant's name, for those who sell offers. */
  merchant?: string;
  merchantPlans: MerchantPlan[];
  /** The business profile still lacks something. */
  isIncomplete?: boolean;
}

interface Row {
  plan?: { status: CustomerPlan['status']; days: number; subscriptionTypeId: number };
  points?: number;
  merchant?: string;
  /** Each merchant plan: its kind, the offers it still allows, and the days to its end, if it has one. */
  plans?: [kind: number, budget: number, days?: number][];
  isIncomplete?: boolean;
}

/** Accounts to try the rewards market with. Whoever is not here has no plan and sells nothing there. */
export const rewardsAccounts: Readonly<Record<string, Row>> = {
  subscriber: { plan: { status: ACTIVE, days: 200, subscriptionTypeId: BASIC }, points: 40 },
  lapsed: { plan: { status: EXPIRED, days: -9, subscriptionTypeId: BASIC }, points: 12.5 },
  tester: { plan: { status: ACTIVE, days: 6, subscriptionTypeId: TRIAL } },
  unpaid: { plan: { status: PENDING, days: 30, subscriptionTypeId: BASIC } },
  merchant: { merchant: 'Corner Kitchen', plans: [[REGULAR, 20, 240]] },
  alacarte: { merchant: 'Pop-up Grill', plans: [[DORAR, 3]] },
  twoplans: {
    merchant: 'Date & Fig',
    plans: [
      [REGULAR, 5, 120],
      [DORAR, 2],
    ],
  },
  spent: { merchant: 'Sold Out Sweets', plans: [[REGULAR, 0, 90]] },
  ended: { merchant: 'Last Season', plans: [[REGULAR, 10, -20]] },
  incomplete: { merchant: 'New Corner', plans: [[REGULAR, 10, 300]], isIncomplete: true },
  nomail: { merchant: 'Quiet Tea Room', plans: [[REGULAR, 10, 300]] },
};

export function makeRewardsAccount(start: Date, username: string): RewardsAccount {
  const { plan, points = 0, plans = [], ...others } = rewardsAccounts[username] ?? {};
  return {
    ...others,
    points,
    ...(plan && {
      plan: { status: plan.status, subscriptionTypeId: plan.subscriptionTypeId, endDate: laterDay(start, plan.days) },
    }),
    merchantPlans: plans.map(([subscriptionTypeId, subscriptionOfferBudget, days], index) => ({
      id: index + 1,
      startDate: laterDay(start, -100),
      ...(days === undefined ? { duration: 7 } : { endDate: laterDay(start, days) }),
      subscriptionOfferBudget,
      subscriptionTypeId,
    })),
  };
}
