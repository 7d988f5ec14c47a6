import type { Arabic } from './inEnglish';

export const registration: Arabic<'registration'> = {
  skip: 'تخطّي',
  userName: 'اسم المستخدم',
  fullName: 'الاسم الكامل',
  userNameOrEmail: 'اسم المستخدم أو البريد الإلكتروني',
  password: 'كلمة المرور',
  reqPassword: 'طلب كلمة المرور',
  email: 'البريد الإلكتروني',
  birthday: 'تاريخ الميلاد',
  nationality: 'الجنسية',
  gender: 'الجنس',
  signIn: 'تسجيل الدخول',
  signUp: 'إنشاء حساب',
  phoneNumber: 'رقم الهاتف',
  forgetPassword: 'نسيت كلمة المرور؟',
  backToSignIn: 'العودة إلى تسجيل الدخول',
  dontHaveAccount: 'ليس لديك حساب؟',
  insertName: 'يرجى إدخال اسم المستخدم',
  insertPass: 'يرجى إدخال كلمة المرور',
  'enterUser&Email': 'يرجى إدخال اسم المستخدم أو البريد الإلكتروني',
  biometricDesc: 'ضع إصبعك على قارئ البصمة في جهازك للمتابعة',
  cancel: 'إلغاء',
  done: 'تم',
  Male: 'ذكر',
  Female: 'أنثى',
  chooseImage: 'اختر صورة',
  takeAPhoto: 'التقاط صورة',
  chooseFromGallery: 'اختيار من معرض الصور',
  instruction: 'باستخدامك هذا التطبيق، فإنك توافق على',
  // No space at the end: Arabic joins this word to the next one.
  and: ' و',
  terms: 'شروط الاستخدام',
  policy: 'سياسة الخصوصية',
  biometric: 'البصمة',
  forgetPasswordError: 'عذرًا، لا يوجد حساب باسم المستخدم أو البريد الإلكتروني {{name}}',
  raffleAcceptTerms: 'أوافق على',
  raffleTermsAndConditions: 'الشروط والأحكام',
};

export const verificationScreen: Arabic<'verificationScreen'> = {
  phoneNumber: 'رقم الهاتف',
  resendOtpIn: 'يمكن إعادة إرسال رمز OTP بعد',
  resendOtp: 'إعادة إرسال رمز OTP',
  numberInstruction: 'يرجى إدخال رقم هاتفك. يلزم توثيق رقم الهاتف لنشر الإعلانات.',
  verifyCode: 'رمز التحقق',
};

export const ProfileScreen: Arabic<'ProfileScreen'> = {
  displayName: 'الاسم المعروض',
  email: 'البريد الإلكتروني',
  phone: 'الهاتف',
  password: 'كلمة المرور',
  nationality: 'الجنسية',
  dateOfBirth: 'تاريخ الميلاد',
  gender: 'الجنس',
  userProfile: 'الملف الشخصي',
  editProfile: 'تعديل الملف الشخصي',
  changePassword: 'تغيير كلمة المرور',
  oldPassword: 'كلمة المرور القديمة',
  newPassword: 'كلمة المرور الجديدة',
  confirmPassword: 'تأكيد كلمة المرور',
  memberSince: 'عضو منذ',
};

export const moreScreen: Arabic<'moreScreen'> = {
  favorite: 'المفضلة',
  myAccount: 'حسابي',
  notifications: 'الإشعارات',
  support: 'الدعم',
  emailSupport: 'الدعم عبر البريد الإلكتروني',
  termsPrivacy: 'الشروط والخصوصية',
  moreZel: 'المزيد من زيلورا',
  accountManagement: 'إدارة الحساب',
  clearSearch: 'مسح سجل البحث',
  settingsPrivacy: 'الإعدادات والخصوصية',
  joinUs: 'تابعنا',
  biometricLogin: 'الدخول بالبصمة',
  lowDataUsage: 'توفير البيانات',
  language: 'العربية',
  version: 'الإصدار',
};

export const accountManageScreen: Arabic<'accountManageScreen'> = {
  closeAccount: 'إغلاق الحساب',
};

export const packages: Arabic<'packages'> = {
  headerTitle: 'اختر باقة',
  makePayment: 'إتمام الدفع',
  selectPackages: 'تفاصيل الباقة المختارة',
  payToPromote: 'ادفع للترويج',
  subscribe: 'اشترك',
};

export const subscriptions: Arabic<'subscriptions'> = {
  startFreeTrial: 'ابدأ تجربتك المجانية',
};

export const RewardsHistoryScreen: Arabic<'RewardsHistoryScreen'> = {
  displayName: 'الاسم المعروض',
  expiresOn: 'ينتهي في',
  expiredOn: 'انتهى في',
  renew: 'تجديد',
  zelloraRewardsPoints: 'نقاط مكافآت زيلورا',
  zelloraRewardsPoint: 'نقطة مكافآت زيلورا',
  redeemedOffers: 'عروض مستخدمة',
  redeemedOffer: 'عرض مستخدم',
  offers: 'العروض',
  offerName: 'اسم العرض',
  merchantName: 'اسم التاجر',
  redemptionDate: 'تاريخ الاستخدام',
  confirmationDate: 'تاريخ التأكيد',
  claimsLeft: 'المرات المتبقية',
  billamount: 'قيمة الفاتورة',
  points: 'النقاط',
  status: 'الحالة',
  pending: 'معلّق',
  approved: 'مقبول',
  cancelled: 'ملغى',
  claimed: 'مُستخدَم',
  declined: 'مرفوض',
  claimAgain: 'استخدمه مجددًا',
  emptyList: 'اكتشف المكافآت واستفد منها ليبدأ سجلك',
  expired: 'منتهٍ',
  claimType: 'طريقة الاستخدام',
  gifted: 'مُهدى',
  unlimited: 'غير محدودة',
  branch: 'الفرع',
};
