import type { Arabic } from './inEnglish';

export const spoken: Arabic<'spoken'> = {
  close: 'إغلاق',
  showPassword: 'إظهار كلمة المرور',
  hidePassword: 'إخفاء كلمة المرور',
};
