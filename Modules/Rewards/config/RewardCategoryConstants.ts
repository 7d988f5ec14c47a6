export const REWARD_CATEGORY_ID = { ZelloraRewards: 102977 } as const;

export const REWARD_CATEGORY = { [REWARD_CATEGORY_ID.ZelloraRewards]: 'Zellora Rewards' } as const;

export const REWARD_CATEGORY_PIC = {
  [REWARD_CATEGORY_ID.ZelloraRewards]: {
    icon: 'stash-trophy-light',
    color: '#FF6916',
    bgColor: 'rgba(158, 32, 102, 0.1)',
  },
} as const;
