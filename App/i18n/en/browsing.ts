export const homeScreen = {
  headerTitle: 'Zellora',
  noData: '$t(common:noData)',
  seeAll: 'See all',
} as const;

export const homeSectionScreen = {
  headerTitle: 'Edit Sections',
} as const;

export const category = {
  featured: 'Featured',
  100561: 'Properties',
  100566: 'Items',
  100576: 'Services',
  100556: 'Vehicles',
  7213: 'Classifieds',
  102977: 'Zellora Rewards',
  7236: 'Mobile Phones & Tablets',
  102976: 'Commercial Properties',
  7669: 'International Properties',
  favourites: 'My Favorites',
  recently_viewed: 'Recently Viewed',
} as const;

export const subCategory = {
  featured: 'Featured',
  promoted: '$t(adTableCard:promoted)',
  seekerJobs: 'All Jobseekers',
  allJobs: 'All Jobs',
} as const;

export const categoryScreen = {
  allCategories: 'All Categories',
  chooseCategories: 'Choose Type',
} as const;

export const browseCategoryScreen = {
  headerTitle: 'Browse',
  search: '$t(common:search)',
  recentSearch: 'Recent Searches',
  cancel: 'Cancel',
} as const;

export const searchScreen = {
  headerTitle: '$t(common:search)',
  search: '$t(common:search)',
  category: 'Category',
  instruction1: 'Search anything or',
  instruction2: 'select category',
  results: 'Results',
  filter: 'Filter',
  in: 'in',
  hideSold: 'Hide sold',
  showBrandNew: 'Brand new only',
  showDorar: 'À La Carte Only',
} as const;

export const filterScreen = {
  headerTitle: 'Filters',
  category: '$t(searchScreen:category)',
  apply: '$t(iconHeader:APPLY)',
  price: '$t(adForm:price)',
  mileage: 'mileage',
  minPrice: 'Min Price',
  maxPrice: 'Max Price',
  minMileage: 'Min Mileage',
  maxMileage: 'Max Mileage',
  engineSizeMin: 'Min Engine Size',
  engineSizeMax: 'Max Engine Size',
  pricemax: 'Price',
  milagemax: 'Mileage',
  enginesizemax: 'Engine Size',
  minYear: 'Min Year',
  maxYear: 'Max Year',
  engineSize: '$t(adForm:engine_size)',
} as const;

export const filters = {
  actionSheetTitle: 'Select Media Type',
  sortBy: 'SORT BY',
  createdDate: 'Created Date',
  default: 'Default',
  promotedAds: 'Promoted Ads',
  mostRecent: 'Most Recent',
  promotedJobs: 'Promoted Jobs',
  promotedJobSeekers: 'Promoted JobSeekers',
  PriceLowestToHighest: 'Price-Lowest to Highest',
  PriceHighestToLowest: 'Price-Highest to Lowest',
  noImage: 'No Image exist',
  selected: 'Selected',
  justNow: 'Just now',
  secondsAgo: '{{duration, number}} seconds ago',
  minutesAgo: '{{duration, number}} minutes ago',
  hoursAgo: '{{duration, number}} hours ago',
  daysAgo: '{{duration, number}} days ago',
  monthsAgo: '{{duration, number}} months ago',
  weeksAgo: '{{duration, number}} weeks ago',
  yearsAgo: '{{duration, number}} years ago',
  newOffers: 'New Offers',
  expiryDate: 'Expiry Date',
} as const;
