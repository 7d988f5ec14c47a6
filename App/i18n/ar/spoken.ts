import type { Arabic } from './inEnglish';

export const spoken: Arabic<'spoken'> = {
  add: 'إضافة',
  back: 'رجوع',
  changeLayout: 'تغيير طريقة العرض',
  clear: 'مسح',
  close: 'إغلاق',
  favourite: 'المفضلة',
  showPassword: 'إظهار كلمة المرور',
  hidePassword: 'إخفاء كلمة المرور',
  loading: 'جارٍ التحميل',
  moreOptions: 'خيارات أخرى',
  moveDown: 'نقل إلى أسفل',
  moveUp: 'نقل إلى أعلى',
  nextMonth: 'الشهر التالي',
  previousMonth: 'الشهر السابق',
  picture: 'صورة',
  share: 'مشاركة',
  step: 'الخطوة {{step}} من {{total}}',
};
