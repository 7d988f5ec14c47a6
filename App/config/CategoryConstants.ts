import { REWARD_CATEGORY, REWARD_CATEGORY_ID, REWARD_CATEGORY_PIC } from '@rewards/config/RewardCategoryConstants';

export const CATEGORIES_IDS = {
  Items: 100566,
  Jobs: 900000001,
  Vehicles: 100556,
  Services: 100576,
  Classifieds: 7213,
  Properties: 100561,
  InternationalProperties: 7669,
  MobileDevices: 7236,
  JobSeeker: 900000002,
  CommercialProperties: 102976,
  ...REWARD_CATEGORY_ID,
} as const;

/** English category names for servers and analytics. The names that users see are in the i18n namespace "category". */
export const CATEGORIES = {
  [CATEGORIES_IDS.Items]: 'Items',
  [CATEGORIES_IDS.Jobs]: 'Job',
  [CATEGORIES_IDS.Vehicles]: 'Vehicles',
  [CATEGORIES_IDS.Services]: 'Services',
  [CATEGORIES_IDS.Classifieds]: 'Classifieds',
  [CATEGORIES_IDS.Properties]: 'Residential Properties',
  [CATEGORIES_IDS.InternationalProperties]: 'International Properties',
  [CATEGORIES_IDS.MobileDevices]: 'Mobile Phones & Tablets',
  [CATEGORIES_IDS.JobSeeker]: 'Jobseeker',
  [CATEGORIES_IDS.CommercialProperties]: 'Commercial Properties',
  ...REWARD_CATEGORY,
  featured: 'Featured',
  recently_viewed: 'Recently Viewed',
  favourite: 'Favourite',
} as const;

export type CategoryPicture = {
  /** Name of an icon in the app's own icon font. */
  icon: string;
  color: string;
  /** Background colour of the category's tile in the light theme. */
  bgColor: string;
};

/** Icons and colours of the categories. A category that isn't listed has no tile on the browse screen. */
export const CATEGORY_PIC = {
  [CATEGORIES_IDS.InternationalProperties]: {
    icon: 'international-properties',
    color: '#00426D',
    bgColor: 'rgba(239, 241, 247,1)',
  },
  [CATEGORIES_IDS.Vehicles]: { icon: 'ic-vehicles', color: '#14B8F2', bgColor: 'rgba(231, 246, 241,1)' },
  [CATEGORIES_IDS.Properties]: { icon: 'ic-properties', color: '#00426D', bgColor: 'rgba(239, 241, 247,1)' },
  [CATEGORIES_IDS.CommercialProperties]: { icon: 'ic-commercial', color: '#00426D', bgColor: 'rgba(239, 241, 247,1)' },
  [CATEGORIES_IDS.MobileDevices]: {
    icon: 'ic-devices',
    color: 'rgba(190, 173, 15,1)',
    bgColor: 'rgba(254, 252, 230,1)',
  },
  [CATEGORIES_IDS.Classifieds]: {
    icon: 'ic-computers',
    color: 'rgba(190, 173, 15,1)',
    bgColor: 'rgba(254, 252, 230,1)',
  },
  [CATEGORIES_IDS.Items]: { icon: 'ic-computers', color: '#FFD700', bgColor: 'rgba(232,251,255,1)' },
  [CATEGORIES_IDS.Services]: { icon: 'ic-services', color: '#FF7F38', bgColor: 'rgba(253, 240, 235,1)' },
  [CATEGORIES_IDS.Jobs]: { icon: 'ic-jobs', color: '#FFAE42', bgColor: 'rgba(255, 242, 243,1)' },
  [CATEGORIES_IDS.JobSeeker]: { icon: 'job-seeker', color: '#FFAE42', bgColor: 'rgba(255, 242, 243,1)' },
  ...REWARD_CATEGORY_PIC,
} as const satisfies Record<number, CategoryPicture>;

export const SUB_CATEGORIES_IDS = { Cars: 11234 } as const;

/** Sub-category that contains the showrooms of the vehicles back end. */
export const NEXT_SHOWROOM_SUB_ID = 100000031;

export const PROPERTIES_IDS: readonly string[] = ['100561', '102976', '7669'];

export const PROPERTIES_L1_IDS = { RENT: '7640', SALE: '7656' } as const;

/** Service sub-categories that allow "price on request". */
export const SERVICE_POR_IDS: readonly number[] = [103046, 103041, 114921, 114946, 103021, 103051, 118341];
