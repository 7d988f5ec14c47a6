import type { Arabic } from './inEnglish';

export const homeScreen: Arabic<'homeScreen'> = {
  headerTitle: 'زيلورا',
  // The app adds the name of a section after the colon.
  seeAll: 'عرض الكل:',
};

export const homeSectionScreen: Arabic<'homeSectionScreen'> = {
  headerTitle: 'تعديل الأقسام',
};

export const category: Arabic<'category'> = {
  featured: 'إعلانات مميزة',
  100561: 'العقارات',
  100566: 'السلع',
  100576: 'الخدمات',
  100556: 'المركبات',
  7213: 'الإعلانات المبوبة',
  7236: 'الجوالات والأجهزة اللوحية',
  102976: 'العقارات التجارية',
  7669: 'العقارات الدولية',
  favourites: 'المفضلة',
  recently_viewed: 'شوهدت مؤخرًا',
};

export const subCategory: Arabic<'subCategory'> = {
  // The app adds the name of the category after the colon.
  featured: 'إعلانات مميزة:',
  promoted: 'إعلانات مُروَّجة:',
  seekerJobs: 'كل الباحثين عن عمل',
  allJobs: 'كل الوظائف',
};

export const categoryScreen: Arabic<'categoryScreen'> = {
  allCategories: 'كل الأقسام',
  chooseCategories: 'اختر النوع',
};

export const browseCategoryScreen: Arabic<'browseCategoryScreen'> = {
  headerTitle: 'تصفّح',
  recentSearch: 'عمليات البحث الأخيرة',
  cancel: 'إلغاء',
};

export const searchScreen: Arabic<'searchScreen'> = {
  category: 'القسم',
  instruction1: 'ابحث عن أي شيء أو',
  instruction2: 'اختر قسمًا',
  results: 'النتائج',
  filter: 'تصفية',
  in: 'في',
  hideSold: 'إخفاء المباع',
  showBrandNew: 'الجديد فقط',
};

export const filterScreen: Arabic<'filterScreen'> = {
  headerTitle: 'التصفية',
  apply: 'تطبيق',
  mileage: 'المسافة المقطوعة',
  minPrice: 'أدنى سعر',
  maxPrice: 'أعلى سعر',
  minMileage: 'أدنى مسافة مقطوعة',
  maxMileage: 'أعلى مسافة مقطوعة',
  pricemax: 'السعر',
  milagemax: 'المسافة المقطوعة',
  minYear: 'من سنة',
  maxYear: 'إلى سنة',
};

export const filters: Arabic<'filters'> = {
  actionSheetTitle: 'اختر نوع الوسائط',
  sortBy: 'ترتيب حسب',
  createdDate: 'تاريخ الإنشاء',
  default: 'الافتراضي',
  promotedAds: 'الإعلانات المُروَّجة',
  mostRecent: 'الأحدث',
  promotedJobs: 'الوظائف المُروَّجة',
  promotedJobSeekers: 'الباحثون عن عمل المُروَّج لهم',
  PriceLowestToHighest: 'السعر: من الأقل إلى الأعلى',
  PriceHighestToLowest: 'السعر: من الأعلى إلى الأقل',
  noImage: 'لا توجد صور',
  selected: 'محددة',
  justNow: 'الآن',
  // Arabic nouns change with the number. These forms fit the most common values of each unit.
  secondsAgo: 'قبل {{duration, number}} ثانية',
  minutesAgo: 'قبل {{duration, number}} دقيقة',
  hoursAgo: 'قبل {{duration, number}} ساعة',
  daysAgo: 'قبل {{duration, number}} أيام',
  monthsAgo: 'قبل {{duration, number}} أشهر',
  weeksAgo: 'قبل {{duration, number}} أسابيع',
  yearsAgo: 'قبل {{duration, number}} سنوات',
};
