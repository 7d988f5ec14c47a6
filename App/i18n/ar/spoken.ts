import type { Arabic } from './inEnglish';

export const spoken: Arabic<'spoken'> = {
  add: 'إضافة',
  back: 'رجوع',
  clear: 'مسح',
  close: 'إغلاق',
  showPassword: 'إظهار كلمة المرور',
  hidePassword: 'إخفاء كلمة المرور',
  loading: 'جارٍ التحميل',
  moreOptions: 'خيارات أخرى',
  picture: 'صورة',
  share: 'مشاركة',
  step: 'الخطوة {{step}} من {{total}}',
};
