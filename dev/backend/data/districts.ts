import { LocalizedText, type OptionRow } from '../localization';

/** What a district mostly consists of. `yards` are warehouses and workshops. */
export type DistrictType = 'towers' | 'villas' | 'yards';

export interface City {
  city: OptionRow;
  country: OptionRow;
  lat: number;
  lon: number;
  /** Property prices relative to central Doha, which is 1. */
  priceLevel: number;
}

export interface District extends City {
  quarter: DistrictType;
  area: OptionRow;
  zone: number;
}

/** The app compares this name with `HOME_COUNTRY_NAME`, so it isn't translated. */
const qatar: OptionRow = [1, 'Qatar', 'Qatar'];

const cities = {
  doha: [1, 'Doha', 'الدوحة'],
  lusail: [2, 'Lusail', 'لوسيل'],
  rayyan: [3, 'Al Rayyan', 'الريان'],
  wakrah: [4, 'Al Wakrah', 'الوكرة'],
  khor: [5, 'Al Khor', 'الخور'],
  salal: [6, 'Umm Salal', 'أم صلال'],
  daayen: [7, 'Al Daayen', 'الضعاين'],
} as const satisfies Record<string, OptionRow>;

const districtRows: readonly [
  number,
  string,
  string,
  keyof typeof cities,
  zone: number,
  lat: number,
  lon: number,
  DistrictType,
  priceLevel: number,
][] = [
  [101, 'The Pearl', 'اللؤلؤة', 'doha', 66, 25.3712, 51.5512, 'towers', 1.35],
  [102, 'West Bay', 'الخليج الغربي', 'doha', 61, 25.3215, 51.5291, 'towers', 1.25],
  [103, 'Al Sadd', 'السد', 'doha', 38, 25.2839, 51.5007, 'towers', 1],
  [104, 'Bin Mahmoud', 'بن محمود', 'doha', 22, 25.2783, 51.5144, 'towers', 1],
  [105, 'Al Mansoura', 'المنصورة', 'doha', 25, 25.2688, 51.5302, 'towers', 0.9],
  [106, 'Najma', 'نجمة', 'doha', 26, 25.2697, 51.5402, 'towers', 0.9],
  [107, 'Old Airport', 'المطار القديم', 'doha', 45, 25.2489, 51.5573, 'towers', 1],
  [108, 'Al Hilal', 'الهلال', 'doha', 41, 25.2601, 51.5442, 'villas', 1],
  [109, 'Nuaija', 'نعيجة', 'doha', 43, 25.2505, 51.5296, 'villas', 1],
  [110, 'Al Dafna', 'الدفنة', 'doha', 61, 25.3267, 51.5333, 'towers', 1.2],
  [111, 'Onaiza', 'عنيزة', 'doha', 65, 25.3398, 51.5127, 'villas', 1.15],
  [112, 'Madinat Khalifa', 'مدينة خليفة', 'doha', 32, 25.3182, 51.4794, 'villas', 1],
  [113, 'Al Markhiya', 'المرخية', 'doha', 33, 25.3343, 51.4903, 'villas', 1.1],
  [114, 'Msheireb', 'مشيرب', 'doha', 13, 25.2866, 51.5257, 'towers', 1.15],
  [115, 'Al Thumama', 'الثمامة', 'doha', 46, 25.2324, 51.5389, 'villas', 1],
  [201, 'Fox Hills', 'فوكس هيلز', 'lusail', 69, 25.4012, 51.5016, 'towers', 1],
  [202, 'Marina District', 'منطقة المارينا', 'lusail', 69, 25.3932, 51.5222, 'towers', 1.2],
  [203, 'Al Erkyah', 'العرقية', 'lusail', 69, 25.4137, 51.5164, 'towers', 1],
  [301, 'Al Waab', 'الوعب', 'rayyan', 55, 25.2629, 51.4661, 'villas', 1],
  [302, 'Muaither', 'معيذر', 'rayyan', 53, 25.2674, 51.4083, 'villas', 0.85],
  [303, 'Abu Hamour', 'أبو هامور', 'rayyan', 56, 25.2393, 51.4939, 'villas', 0.95],
  [304, 'Al Gharrafa', 'الغرافة', 'rayyan', 51, 25.3381, 51.4437, 'villas', 1],
  [305, 'Ain Khaled', 'عين خالد', 'rayyan', 56, 25.2262, 51.4558, 'villas', 0.9],
  [306, 'Industrial Area', 'المنطقة الصناعية', 'rayyan', 57, 25.1998, 51.4371, 'yards', 1],
  [401, 'Al Wukair', 'الوكير', 'wakrah', 91, 25.1443, 51.5374, 'villas', 0.8],
  [402, 'Al Wakrah Centre', 'وسط الوكرة', 'wakrah', 90, 25.1715, 51.6034, 'towers', 0.85],
  [501, 'Al Khor Centre', 'وسط الخور', 'khor', 74, 25.6804, 51.4969, 'towers', 0.75],
  [601, 'Umm Salal Mohammed', 'أم صلال محمد', 'salal', 71, 25.4152, 51.4065, 'villas', 0.8],
  [602, 'Al Kharaitiyat', 'الخريطيات', 'salal', 71, 25.3925, 51.4332, 'villas', 0.85],
  [701, 'Umm Qarn', 'أم قرن', 'daayen', 70, 25.5113, 51.4421, 'villas', 0.75],
];

export const districts: readonly District[] = districtRows.map(
  ([id, en, ar, city, zone, lat, lon, quarter, priceLevel]) => ({
    quarter,
    area: [id, en, ar],
    city: cities[city],
    country: qatar,
    zone,
    lat,
    lon,
    priceLevel,
  }),
);

export const findDistrict = (name: string): District => districts.find(({ area: [, areaName] }) => areaName === name)!;

export const toLocationText = ({ area: [, areaEn, areaAr], city: [, cityEn, cityAr] }: District) =>
  new LocalizedText(`${areaEn}, ${cityEn}`, `${areaAr}، ${cityAr}`);

const SEASIDE_LOCATIONS: readonly string[] = [
  ...['The Pearl', 'West Bay', 'Al Dafna', 'Marina District', 'Al Wakrah Centre', 'Al Khor Centre'],
  ...['Istanbul', 'Trabzon', 'Bodrum', 'Antalya', 'Dubai', 'Batumi', 'Marbella', 'Salalah', 'Muscat'],
];
export const isSeaside = (name: string) => SEASIDE_LOCATIONS.includes(name);

const turkey: OptionRow = [2, 'Turkey', 'تركيا'];
const emirates: OptionRow = [3, 'United Arab Emirates', 'الإمارات العربية المتحدة'];
const egypt: OptionRow = [5, 'Egypt', 'مصر'];
const georgia: OptionRow = [6, 'Georgia', 'جورجيا'];
const spain: OptionRow = [7, 'Spain', 'إسبانيا'];
const oman: OptionRow = [8, 'Oman', 'عُمان'];

export const foreignCities: readonly City[] = [
  { city: [31, 'Dubai', 'دبي'], country: emirates, priceLevel: 1.4, lat: 25.2048, lon: 55.2708 },
  { city: [22, 'Trabzon', 'طرابزون'], country: turkey, priceLevel: 0.6, lat: 41.0027, lon: 39.7168 },
  { city: [23, 'Bodrum', 'بودروم'], country: turkey, priceLevel: 1, lat: 37.0344, lon: 27.4305 },
  { city: [21, 'Istanbul', 'إسطنبول'], country: turkey, priceLevel: 0.8, lat: 41.0082, lon: 28.9784 },
  { city: [82, 'Muscat', 'مسقط'], country: oman, priceLevel: 0.9, lat: 23.588, lon: 58.3829 },
  { city: [24, 'Antalya', 'أنطاليا'], country: turkey, priceLevel: 0.7, lat: 36.8969, lon: 30.7133 },
  { city: [51, 'Cairo', 'القاهرة'], country: egypt, priceLevel: 0.35, lat: 30.0444, lon: 31.2357 },
  { city: [61, 'Batumi', 'باتومي'], country: georgia, priceLevel: 0.4, lat: 41.6168, lon: 41.6367 },
  { city: [71, 'Marbella', 'ماربيا'], country: spain, priceLevel: 1.1, lat: 36.5101, lon: -4.8825 },
  { city: [81, 'Salalah', 'صلالة'], country: oman, priceLevel: 0.5, lat: 17.0151, lon: 54.0924 },
];
