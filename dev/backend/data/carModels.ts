import { toOption, toOptionRows } from '../localization';

export type CarBodyType = 'suv' | 'crossover' | 'saloon' | 'pickup' | 'sports' | 'van' | 'compact';

/**
 * `price` is for a new car with the first trim, in thousands of QAR. `trims` are separated by "|", the most basic one
 * first. `firstYear` is only set for models that are younger than the oldest cars of the demo.
 */
type ModelRow = [
  name: string,
  body: CarBodyType,
  price: number,
  cylinders: 4 | 6 | 8,
  engine: number,
  trims: string,
  firstYear?: number,
];

const createMake = (id: number, name: string, arabic: string, models: readonly ModelRow[]) => ({
  id,
  name,
  arabic,
  models: models.map(([modelName, body, price, cylinders, engine, trims, firstYear = 0], index) => {
    const modelId = id * 100 + index + 1;
    const trimNames = trims ? trims.split('|') : [];
    return {
      id: modelId,
      name: modelName,
      body,
      price,
      cylinders,
      engine,
      firstYear,
      trims: trimNames.map((trimName, trimIndex) => ({ id: modelId * 10 + trimIndex + 1, name: trimName })),
    };
  }),
});

export type CarMake = ReturnType<typeof createMake>;
export type CarModel = CarMake['models'][number];

export const makes: readonly CarMake[] = [
  createMake(1, 'Toyota', 'تويوتا', [
    ['Land Cruiser', 'suv', 265, 6, 3.5, 'GX|GXR|VXR|GR Sport'],
    ['Prado', 'suv', 185, 6, 4, 'TXL|VXL|VX'],
    ['Camry', 'saloon', 98, 4, 2.5, 'LE|SE|Grande'],
    ['Corolla', 'saloon', 72, 4, 1.6, 'XLI|GLI'],
    ['RAV4', 'crossover', 112, 4, 2.5, 'GX|VX|Adventure'],
    ['Hilux', 'pickup', 104, 4, 2.7, 'GL|GLX|Adventure'],
    ['Yaris', 'compact', 61, 4, 1.5, ''],
  ]),
  createMake(2, 'Nissan', 'نيسان', [
    ['Patrol', 'suv', 225, 8, 5.6, 'XE|SE Platinum|LE Titanium|Nismo'],
    ['X-Trail', 'crossover', 96, 4, 2.5, 'S|SV|SL'],
    ['Sunny', 'saloon', 52, 4, 1.6, 'S|SV'],
    ['Altima', 'saloon', 84, 4, 2.5, 'S|SV|SL'],
  ]),
  createMake(3, 'Lexus', 'لكزس', [
    ['LX 600', 'suv', 440, 6, 3.5, 'Premier|Prestige|F Sport', 2022],
    ['RX 350', 'crossover', 235, 4, 2.4, 'Premier|Platinum'],
    ['ES 350', 'saloon', 178, 6, 3.5, 'Premier|Platinum'],
  ]),
  createMake(4, 'Mercedes-Benz', 'مرسيدس', [
    ['G 63', 'suv', 890, 8, 4, 'AMG|AMG Night Package'],
    ['E 300', 'saloon', 285, 4, 2, 'Avantgarde|AMG Line'],
    ['C 200', 'saloon', 205, 4, 1.5, 'Avantgarde|AMG Line'],
    ['S 500', 'saloon', 560, 6, 3, 'Long|AMG Line'],
  ]),
  createMake(5, 'BMW', 'بي إم دبليو', [
    ['X5', 'crossover', 345, 6, 3, 'xDrive40i|M Sport'],
    ['520i', 'saloon', 235, 4, 2, 'Luxury|M Sport'],
    ['M4', 'sports', 440, 6, 3, 'Coupe|Competition'],
  ]),
  createMake(6, 'Land Rover', 'لاند روفر', [
    ['Range Rover', 'crossover', 610, 8, 4.4, 'SE|HSE|Autobiography'],
    ['Defender', 'suv', 330, 6, 3, '110 SE|110 HSE|130', 2020],
  ]),
  createMake(7, 'GMC', 'جي إم سي', [
    ['Yukon', 'suv', 285, 8, 5.3, 'SLE|AT4|Denali'],
    ['Sierra', 'pickup', 205, 8, 5.3, 'SLE|Elevation|AT4'],
  ]),
  createMake(8, 'Chevrolet', 'شفروليه', [
    ['Tahoe', 'suv', 248, 8, 5.3, 'LS|LT|Z71'],
    ['Camaro', 'sports', 176, 8, 6.2, 'RS|SS'],
  ]),
  createMake(9, 'Ford', 'فورد', [
    ['Mustang', 'sports', 178, 8, 5, 'EcoBoost|GT'],
    ['F-150', 'pickup', 198, 6, 3.5, 'XLT|Lariat|Raptor'],
    ['Explorer', 'crossover', 172, 6, 3, 'XLT|Limited|ST'],
  ]),
  createMake(10, 'Jeep', 'جيب', [
    ['Wrangler', 'suv', 198, 6, 3.6, 'Sport|Sahara|Rubicon'],
    ['Grand Cherokee', 'crossover', 215, 6, 3.6, 'Laredo|Limited|Summit'],
  ]),
  createMake(11, 'Porsche', 'بورش', [
    ['Cayenne', 'crossover', 395, 6, 3, 'Base|S|GTS'],
    ['911 Carrera', 'sports', 620, 6, 3, 'Coupe|S|4S'],
  ]),
  createMake(12, 'Honda', 'هوندا', [
    ['Civic', 'saloon', 88, 4, 2, 'LX|EX|Sport'],
    ['Accord', 'saloon', 112, 4, 1.5, 'LX|EX|Sport'],
    ['CR-V', 'crossover', 122, 4, 1.5, 'LX|EX|Touring'],
  ]),
  createMake(13, 'Hyundai', 'هيونداي', [
    ['Tucson', 'crossover', 92, 4, 2, 'Smart|Mid|Full Option'],
    ['Elantra', 'saloon', 66, 4, 1.6, 'Smart|Comfort'],
    ['Staria', 'van', 138, 6, 3.5, '9 Seats|11 Seats', 2021],
  ]),
  createMake(14, 'Kia', 'كيا', [
    ['Sportage', 'crossover', 94, 4, 2, 'LX|EX|GT Line'],
    ['Carnival', 'van', 152, 6, 3.5, 'LX|EX|SX'],
    ['Picanto', 'compact', 42, 4, 1.2, 'LX|GT Line'],
  ]),
  createMake(15, 'MG', 'إم جي', [
    ['HS', 'crossover', 78, 4, 1.5, 'Standard|Luxury', 2019],
    ['5', 'saloon', 49, 4, 1.5, 'Standard|Comfort'],
  ]),
  createMake(16, 'Suzuki', 'سوزوكي', [
    ['Jimny', 'suv', 74, 4, 1.5, 'GL|GLX'],
    ['Swift', 'compact', 46, 4, 1.2, 'GL|GLX'],
  ]),
];

/**
 * The app knows the ids of 2025 (52), 2024 (1) and 2023 (2): only cars of these years can be posted as brand new. The
 * ids of later years follow that of 2025, those of earlier years that of 2023.
 */
const getYearId = (year: number) => (year >= 2025 ? 52 + (year - 2025) : 2025 - year);

const OLDEST_YEAR = 1990;

/** All years of manufacture, the latest first. Cars of next year's model are already on sale. */
export function getYearOptions(thisYear: number) {
  const latestYear = thisYear + 1;
  return Array.from({ length: latestYear - OLDEST_YEAR + 1 }, (_, index) => {
    const year = latestYear - index;
    return toOption([getYearId(year), String(year), String(year)]);
  });
}

/** Option lists of the vehicles back end, by the keys in its `/filters` response. */
export const carOptions = {
  color: toOptionRows(
    ['White', 'أبيض'],
    ['Black', 'أسود'],
    ['Silver', 'فضي'],
    ['Grey', 'رمادي'],
    ['Blue', 'أزرق'],
    ['Red', 'أحمر'],
    ['Beige', 'بيج'],
    ['Green', 'أخضر'],
    ['Orange', 'برتقالي'],
  ),
  insideColor: toOptionRows(['Beige', 'بيج'], ['Black', 'أسود'], ['Brown', 'بني'], ['Red', 'أحمر']),
  seats: toOptionRows('2', '4', '5', '7', '8+'),
  seatType: toOptionRows(['Leather', 'جلد'], ['Fabric', 'قماش']),
  door: toOptionRows('2', '4', '5'),
  fuelType: toOptionRows(['Petrol', 'بنزين'], ['Diesel', 'ديزل'], ['Hybrid', 'هجين'], ['Electric', 'كهربائي']),
  gearType: toOptionRows(['Automatic', 'أوتوماتيك'], ['Manual', 'عادي']),
  wheelDrive: toOptionRows(
    ['Four-wheel drive', 'دفع رباعي'],
    ['Front-wheel drive', 'دفع أمامي'],
    ['Rear-wheel drive', 'دفع خلفي'],
  ),
  cylinders: toOptionRows('4', '6', '8', '12'),
  serviceHistory: toOptionRows(['Full, at the agency', 'كاملة لدى الوكالة'], ['Partial', 'جزئية'], ['None', 'لا توجد']),
  imported: toOptionRows(['GCC specification', 'مواصفات خليجية'], ['US specification', 'مواصفات أمريكية']),
  insuranceTypes: toOptionRows(['Comprehensive', 'شامل'], ['Third party', 'ضد الغير']),
  carFeatures: toOptionRows(
    ['Sunroof', 'فتحة سقف'],
    ['Rear camera', 'كاميرا خلفية'],
    ['Cruise control', 'مثبت سرعة'],
    ['Apple CarPlay', 'أبل كاربلاي'],
    ['Cooled seats', 'مقاعد مبردة'],
    ['Remote start', 'تشغيل عن بعد'],
    ['Parking sensors', 'حساسات وقوف'],
    ['Keyless entry', 'دخول بدون مفتاح'],
    ['360° camera', 'كاميرا 360 درجة'],
    ['Tow hitch', 'وصلة سحب'],
  ),
};
