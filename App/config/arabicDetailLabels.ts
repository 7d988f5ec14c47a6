import type { PROPERTIES_KEY_NAME_TO_LABEL } from './PropertiesConstants';
import type { KEY_NAME_TO_LABEL } from './VehiclesConstants';

type Field = keyof typeof KEY_NAME_TO_LABEL | keyof typeof PROPERTIES_KEY_NAME_TO_LABEL;

/**
 * Arabic labels of the detail rows of cars and properties. The English ones are in `KEY_NAME_TO_LABEL` and
 * `PROPERTIES_KEY_NAME_TO_LABEL`.
 */
export const ARABIC_DETAIL_LABELS: Readonly<Record<Field, string>> = {
  vehicleMake: 'الماركة',
  vehicleModel: 'الطراز',
  vehicleTrim: 'الفئة',
  year: 'السنة',
  milage: 'المسافة المقطوعة',
  color: 'اللون',
  cylinder: 'الأسطوانات',
  seat: 'المقاعد',
  door: 'عدد الأبواب',
  gearType: 'ناقل الحركة',
  seatType: 'نوع المقاعد',
  bodyType: 'نوع الهيكل',
  imported: 'المنشأ',
  insuranceType: 'نوع التأمين',
  insideColor: 'اللون الداخلي',
  serviceHistory: 'سجل الصيانة',
  engineSize: 'سعة المحرك',
  fuelType: 'نوع الوقود',
  insurance: 'التأمين',
  wheelDrive: 'نظام الدفع',
  bedroom: 'غرف النوم',
  bathroom: 'الحمامات',
  furnishing: 'الأثاث',
  acType: 'نوع التكييف',
  referenceNumber: 'الرقم المرجعي',
  squareMeters: 'المساحة بالمتر المربع',
  realEstateType: 'نوع العقار',
  fittings: 'التجهيزات',
  downpayment: 'الدفعة الأولى',
  deposit: 'التأمين المسترد',
  commission: 'العمولة',
  freeMonth: 'أشهر مجانية',
  kitchen: 'المطبخ',
  parking: 'مواقف السيارات',
  rentalPeriod: 'مدة الإيجار',
  gender: 'الجنس',
  hasKahramaa: 'كهرماء',
  hasInternet: 'الإنترنت',
};
