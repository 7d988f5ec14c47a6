import type { Arabic } from './inEnglish';

export const adCard: Arabic<'adCard'> = {
  promote: 'ترويج',
  featured: 'مميز',
  favLogin: 'سجّل الدخول لإضافة الإعلانات إلى المفضلة',
  mustLogin: 'يجب تسجيل الدخول أولًا',
};

export const adTableCard: Arabic<'adTableCard'> = {
  payToPublished: 'ادفع للنشر',
  promoted: 'مُروَّج',
  featured: 'مميز',
  expired: 'منتهٍ',
  needReview: 'بحاجة إلى مراجعة',
};

export const dropDownOptions: Arabic<'dropDownOptions'> = {
  publish: 'نشر',
  unPublish: 'إلغاء النشر',
  markSold: 'تحديد كمباع',
  sold: 'مباع',
  loading: 'جارٍ التحميل...',
  deleteDescription: 'هل تريد حذف هذا الإعلان؟',
  deleteDraft: 'هل تريد حذف هذه المسودة؟',
};

export const horizontalAdsRow: Arabic<'horizontalAdsRow'> = {
  relatedAds: 'إعلانات مشابهة',
  loadingText: 'جارٍ تحميل الإعلانات المميزة...',
  emptyFeaturedText: 'لا توجد إعلانات مميزة',
  emptyRelatedText: 'لا توجد إعلانات مشابهة',
};

export const detailedScreen: Arabic<'detailedScreen'> = {
  showrooms: 'المعارض',
  desiredSkills: 'المهارات والخبرات المطلوبة',
  features: 'المميزات',
  contact: 'تواصل',
  readMore: 'اقرأ المزيد',
  readLess: 'عرض أقل',
  viewMore: 'عرض المزيد',
  viewLess: 'عرض أقل',
  employerDetail: 'جهة العمل',
  viewOnMap: 'عرض على الخريطة',
  description: 'الوصف',
  professionalProfile: 'الملف المهني',
  tableDetail: 'تفاصيل {{name}}',
};

export const sellerScreen: Arabic<'sellerScreen'> = {
  recentAds: 'أحدث الإعلانات',
};

export const contactSellerScreen: Arabic<'contactSellerScreen'> = {
  headerTitle: 'تواصل مع البائع',
  text: 'رسالة نصية',
  chat: 'محادثة',
  applyForJob: 'تقدّم لهذه الوظيفة',
  call: 'اتصل الآن',
  message: 'رسالة',
  email: 'البريد الإلكتروني',
  instruction1: 'لا تُجرِ أي تحويل مصرفي إلى شخص خارج قطر.',
  instruction2: 'تعرّف على طرق تجنّب الاحتيال.',
};

export const chatScreen: Arabic<'chatScreen'> = {
  headerTitle: 'المحادثات',
  all: 'الكل',
  buying: 'الشراء',
  selling: 'البيع',
  emptyAll: 'لا توجد لديك محادثات نشطة.',
  markRead: '  تحديد كمقروءة',
  deleteAll: 'حذف الكل',
  markAllRead: 'تحديد الكل كمقروء',
  deleteAllDescription: 'هل تريد حذف كل المحادثات؟',
  deleteAllTitle: 'حذف كل المحادثات',
  unSelectAll: 'إلغاء تحديد الكل',
  selectAll: 'تحديد الكل',
  yesterday: 'أمس',
};

export const myAdScreen: Arabic<'myAdScreen'> = {
  headerTitle: 'إعلاناتي',
  active: 'النشطة',
  draft: 'المسودات',
  archive: 'الأرشيف',
  history: 'السجل',
  noResult: 'لا توجد نتائج.',
  current: 'الحالية',
  emptyViewText1: 'لم تسجّل الدخول بعد،',
  // `ads` is the name of a list. It can be a noun or an adjective, so the sentence only quotes it.
  emptyViewText2: 'يرجى تسجيل الدخول لعرض إعلاناتك في «{{ads}}».',
  emptyList: 'لا توجد لديك إعلانات في «{{ads}}».',
  myAdsEmptyList: 'لا توجد لديك إعلانات في «{{ads}}».',
  sellerEmptyList: 'لا توجد إعلانات نشطة لدى {{seller}}.',
};

export const favoriteScreen: Arabic<'favoriteScreen'> = {
  emptyViewText1: 'لم تسجّل الدخول بعد،',
  emptyViewText2: 'يرجى تسجيل الدخول لعرض المفضلة',
  emptyList: 'لا توجد لديك إعلانات مفضلة. اضغط على رمز القلب في أي إعلان لإضافته إلى المفضلة.',
};
