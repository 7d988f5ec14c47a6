/** Values of `notificationType` in push messages: what a notification opens. */
export const NOTIFICATION_TYPE = {
  SEARCH_RESULTS: 'Search Results',
  EXTERNAL_LINK: 'External Link',
  BROWSE_CATEGORY: 'Browse Category',
  MY_ADS: 'My Ads',
  AD_DETAIL: 'Ad Detail',
  REWARDS_HISTORY: 'RewardsHistory',
} as const;

/** Android notification channels: users can turn each one off, and push messages contain its id. */
export const NOTIFICATION_CHANNEL_GROUP = {
  general: { id: 'general', name: 'General' },
  rewards: { id: 'rewards', name: 'Rewards' },
} as const;

export const NOTIFICATION_CHANNEL = {
  campaign: { id: 'ZelCampaign', name: 'Campaign', groupId: NOTIFICATION_CHANNEL_GROUP.general.id },
  rewards: { id: 'RewardsOffer', name: 'Offers', groupId: NOTIFICATION_CHANNEL_GROUP.rewards.id },
} as const;
