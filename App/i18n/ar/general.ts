import type { Arabic } from './inEnglish';

export const common: Arabic<'common'> = {
  ad: 'الإعلان',
  offer: 'العرض',
  qatar: 'قطر',
  operationSuccess: 'تمت العملية بنجاح.',
  emptyOption: 'اختر',
  pleaseLogin: 'يرجى تسجيل الدخول',
  currency: 'ر.ق',
  kilometre: 'كم',
  ads: 'عدد الإعلانات: {{noOfAds}}',
  yes: 'نعم',
  deleteAd: 'تم حذف الإعلان',
  closeAd: 'تم إغلاق الإعلان',
  refreshAd: 'تم تجديد الإعلان',
  delete: 'حذف',
  remove: 'إزالة',
  cancel: 'إلغاء',
  camera: 'الكاميرا',
  gallery: 'معرض الصور',
  noData: 'لا توجد بيانات.',
  noDetail: 'لا توجد تفاصيل.',
  noItems: 'القائمة فارغة',
  areYouSure: 'هل أنت متأكد؟',
  images: 'الصور',
  postedBy: 'المعلن',
  reportAd: 'الإبلاغ عن الإعلان',
  reportUser: 'الإبلاغ عن المستخدم',
  blockUser: 'حظر المستخدم',
  viewWebSite: 'عرض على الموقع الإلكتروني',
  linkCopied: 'تم نسخ الرابط',
  map: 'الخريطة',
  openInMaps: 'فتح في الخرائط',
  whichMap: 'أي تطبيق تريد استخدامه؟',
  undefined: '',
  search: 'بحث',
  logout: 'تسجيل الخروج',
  done: 'تم',
  job: 'وظيفة',
  jobseeker: 'باحث عن عمل',
  max: 'الحد الأقصى',
  min: 'الحد الأدنى',
  new: 'جديد ',
  somethingWentWrong: 'حدث خطأ ما!',
  tryAgain: 'حاول مرة أخرى',
  authenticateLogin: 'أكّد هويتك لتسجيل الدخول',
  noCredentials: 'لا توجد بيانات دخول محفوظة.',
  loginCredentials: 'يرجى تسجيل الدخول باسم المستخدم وكلمة المرور.',
  priceOnReq: 'السعر عند الطلب',
  chatMessage: 'مرحبًا، أود معرفة المزيد عن {{ad}} المنشور على {{webSite}}',
};

export const iconHeader: Arabic<'iconHeader'> = {
  EDIT: 'تعديل',
  SAVE: 'حفظ',
  DONE: 'تم',
  NEXT: 'التالي',
  // Means "apply for a job". The button of the filter screen has another text.
  APPLY: 'تقديم',
  LOGIN: 'تسجيل الدخول',
  CANCEL: 'إلغاء',
  VERIFY: 'تحقّق',
  UPDATE: 'تحديث',
  PREVIEW: 'معاينة',
  CONTACT: 'تواصل',
  REGISTER: 'تسجيل',
  CLEAR_ALL: 'مسح الكل',
  SAVE_DRAFT: 'حفظ كمسودة',
  UPDATE_CONTACT: 'تحديث بيانات التواصل',
};

export const bottomTabs: Arabic<'bottomTabs'> = {
  home: 'الرئيسية',
  more: 'المزيد',
  browse: 'تصفّح',
  call: 'اتصال',
  sms: 'رسالة نصية',
  whatsApp: 'واتساب',
  edit: '$t(iconHeader:EDIT) الإعلان',
  email: '$t(iconHeader:APPLY) ($t(adForm:email))',
  website: '$t(iconHeader:APPLY) (عبر الموقع)',
};

export const moreStack: Arabic<'moreStack'> = {
  more: 'المزيد',
  myAds: 'إعلاناتي',
  settings: 'الإعدادات',
  promote: 'اختر باقة',
  favorite: 'المفضلة',
  rewards: 'سجل المكافآت',
};

export const social: Arabic<'social'> = {
  facebook: 'فيسبوك',
  twitter: 'تويتر',
  instagram: 'إنستغرام',
};

export const error: Arabic<'error'> = {
  noPhone: 'رقم الهاتف غير متوفر',
  urlNotSupported: 'هذه الخدمة غير متاحة على جهازك.',
  detailNotFound: 'تعذّر العثور على التفاصيل.',
};
