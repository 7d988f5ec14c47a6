import type { Arabic } from './inEnglish';

export const spoken: Arabic<'spoken'> = {
  close: 'إغلاق',
  showPassword: 'إظهار كلمة المرور',
  hidePassword: 'إخفاء كلمة المرور',
  loading: 'جارٍ التحميل',
  moreOptions: 'خيارات أخرى',
  picture: 'صورة',
  step: 'الخطوة {{step}} من {{total}}',
};
