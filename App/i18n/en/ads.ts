export const adCard = {
  promote: 'Promote',
  promoted: '$t(adTableCard:promoted)',
  featured: 'Featured',
  favLogin: 'Login to mark ads as favorites',
  mustLogin: 'You must Login first',
} as const;

export const adTableCard = {
  payToPublished: 'Pay to Publish',
  promoted: 'Promoted',
  featured: 'Featured',
  sold: '$t(dropDownOptions:sold)',
  expired: 'Expired',
  needReview: 'Needs Review',
} as const;

export const dropDownOptions = {
  edit: '$t(iconHeader:EDIT)',
  delete: '$t(common:delete)',
  promote: '$t(adCard:promote)',
  publish: 'Publish',
  update: '$t(iconHeader:UPDATE)',
  unPublish: 'Un-publish',
  markSold: 'Mark as Sold',
  sold: 'Sold',
  recentSearch: '$t(browseCategoryScreen:recentSearch)',
  loading: 'Loading...',
  deleteTitle: '$t(common:areYouSure)',
  deleteDescription: 'Do you really want to remove this ad?',
  deleteOffer: 'Do you really want to remove this offer?',
  deleteDraft: 'Do you really want to delete this draft?',
} as const;

export const horizontalAdsRow = {
  relatedAds: 'Related Ads',
  loadingText: 'Loading featured ads...',
  emptyFeaturedText: 'No featured ads available',
  emptyRelatedText: 'No related ads available',
} as const;

export const detailedScreen = {
  showrooms: 'Showrooms',
  email: '$t(contactSellerScreen:email)',
  callNow: '$t(contactSellerScreen:call)',
  whatsApp: '$t(bottomTabs:whatsApp)',
  mustLogin: '$t(adCard:mustLogin)',
  favLogin: '$t(adCard:favLogin)',
  desiredSkills: 'Desired Skills & Experience',
  features: 'Features',
  contact: 'Contact',
  readMore: 'Read More',
  readLess: 'Read Less',
  viewMore: 'View More',
  viewLess: 'View Less',
  employerDetail: 'Employer',
  viewOnMap: 'View on Map',
  description: 'Description',
  professionalProfile: 'Professional Profile',
  tableDetail: '{{name}} Details',
  pleaseLogin: '$t(common:pleaseLogin)',
  cancel: '$t(iconHeader:CANCEL)',
} as const;

export const amenityTable = {
  nearbyAmenities: 'Nearby Amenities',
  hospital: 'Medical Facilities',
  transit_station: 'Metro',
  school: 'Schools',
} as const;

export const mortgageCalculator = {
  title: 'Mortgage Calculator',
  monthlyRepayments: 'Monthly repayments:',
  loanAmount: 'Loan amount:',
  interestRate: 'Interest Rate',
  loanType: 'Loan Type',
  downPayment: '$t(adForm:downPayment)',
  propertyPrice: 'Property Price',
} as const;

export const sellerScreen = {
  memberSince: '$t(ProfileScreen:memberSince)',
  history: '$t(myAdScreen:history)',
  recentAds: 'Recent Ads',
} as const;

export const contactSellerScreen = {
  headerTitle: 'Contact Seller',
  text: 'Text',
  chat: 'Chat',
  applyForJob: 'Apply for this job',
  call: 'Call Now',
  message: 'Message',
  email: 'Email',
  instruction1: 'Do not make a bank transfer to anyone outside Qatar.',
  instruction2: 'Read more details on how to avoid scams.',
} as const;

export const chatScreen = {
  headerTitle: 'Chats',
  all: 'All',
  buying: 'Buying',
  selling: 'Selling',
  emptyAll: 'You have no active chats.',
  delete: '$t(common:delete)',
  markRead: '  Mark as Read',
  deleteAll: 'Delete All',
  markAllRead: 'Mark All as Read',
  deleteAllDescription: 'Do you really want to delete all chats?',
  deleteAllTitle: 'Delete All chats',
  unSelectAll: 'Unselect All',
  selectAll: 'Select All',
  yesterday: 'Yesterday',
} as const;

export const myAdScreen = {
  headerTitle: 'My Ads',
  active: 'Active',
  draft: 'Draft',
  archive: 'Archive',
  history: 'History',
  favourite: '$t(moreScreen:favorite)',
  noResult: 'No results found.',
  current: 'current',
  emptyViewText1: 'You are currently not logged in,',
  emptyViewText2: 'Please login to view {{ads}} ads.',
  emptyList: 'You don’t have any ad in {{ads}}.',
  myAdsEmptyList: 'You don’t have any {{ads}} ads.',
  sellerEmptyList: "{{seller}} doesn't have any active ad.",
  deleteTitle: '$t(dropDownOptions:deleteTitle)',
  deleteDescription: '$t(dropDownOptions:deleteDescription)',
  deleteDraft: '$t(dropDownOptions:deleteDraft)',
  properties: 'Properties',
  cars: 'Cars',
  other: 'Others',
  sellerList: "{{sellerName}}'s {{ads}}",
  ownList: 'My {{ads}}',
} as const;

export const favoriteScreen = {
  emptyViewText1: 'You are currently not logged in,',
  emptyViewText2: 'Please login to view Favorites',
  emptyList: 'You don’t have any favorite ads. Tap the heart icon on an ad to add it to your Favorites.',
  headerTitle: 'My Favorite {{section}}',
} as const;
