export const ArabicRewardsTexts = {};
