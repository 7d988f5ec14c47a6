import type { Arabic } from './inEnglish';

export const formOptionList: Arabic<'formOptionList'> = {
  vehicle_trim: 'الفئة',
  job_position: 'المنصب',
  requiredField: 'حقل مطلوب',
};
