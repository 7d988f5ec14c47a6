/** Values of `notificationType` in push messages: what a notification opens. */
export const NOTIFICATION_TYPE = {
  SEARCH_RESULTS: 'Search Results',
  EXTERNAL_LINK: 'External Link',
  BROWSE_CATEGORY: 'Browse Category',
  MY_ADS: 'My Ads',
  AD_DETAIL: 'Ad Detail',
  REWARDS_HISTORY: 'RewardsHistory',
} as const;

/** Groups and channels of Android notifications. Users can turn off each channel in the system settings. */
export const NOTIFICATION_CHANNEL_GROUP = {
  general: { id: 'general', name: 'General' },
  rewards: { id: 'rewards', name: 'Rewards' },
} as const;

export const NOTIFICATION_CHANNEL = {
  campaign: { id: 'ZelCampaign', name: 'Campaign', groupId: NOTIFICATION_CHANNEL_GROUP.general.id },
  rewards: { id: 'RewardsOffer', name: 'Offers', groupId: NOTIFICATION_CHANNEL_GROUP.rewards.id },
} as const;
