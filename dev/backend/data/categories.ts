import { CATEGORIES_IDS as ids, NEXT_SHOWROOM_SUB_ID, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { OptionRow } from '../localization';

/** Top categories in the order of the home screen. */
export const topCategories: readonly OptionRow[] = [
  [ids.Vehicles, 'Vehicles', 'مركبات'],
  [ids.Properties, 'Properties', 'عقارات'],
  [ids.MobileDevices, 'Mobile Phones & Tablets', 'جوالات وأجهزة لوحية'],
  [ids.Items, 'Items', 'سلع'],
  [ids.Services, 'Services', 'خدمات'],
  [ids.Classifieds, 'Classifieds', 'إعلانات مبوبة'],
  [ids.Jobs, 'Jobs', 'وظائف'],
  [ids.JobSeeker, 'Job Seekers', 'باحثون عن عمل'],
  [ids.CommercialProperties, 'Commercial Properties', 'عقارات تجارية'],
  [ids.InternationalProperties, 'International Properties', 'عقارات دولية'],
  [ids.ZelloraRewards, 'Zellora Rewards', 'مكافآت زيلورا'],
];

/** Sub-categories of the main site. The app's posting forms use the same ids. */
export const subCategories = {
  vehicles: [
    [SUB_CATEGORIES_IDS.Cars, 'Cars', 'سيارات'],
    [103001, 'Motorcycles', 'دراجات نارية'],
    [103006, 'Classic Cars', 'سيارات كلاسيكية'],
    [106646, 'Trucks & Heavy Equipment', 'شاحنات ومعدات ثقيلة'],
    [103116, 'Boats & Jet Skis', 'قوارب وجت سكي'],
    [125656, 'Caravans & Trailers', 'كرفانات ومقطورات'],
    [106566, 'Number Plates', 'أرقام لوحات'],
    [103101, 'Parts & Accessories', 'قطع غيار وإكسسوارات'],
    [NEXT_SHOWROOM_SUB_ID, 'Car Showrooms', 'معارض السيارات'],
    [100000032, 'Other Vehicle Showrooms', 'معارض المركبات الأخرى'],
  ],
  mobiles: [
    [7272, 'Mobile Phones', 'هواتف محمولة'],
    [7273, 'Tablets', 'أجهزة لوحية'],
    [7275, 'Smart Watches', 'ساعات ذكية'],
    [7274, 'Accessories', 'إكسسوارات'],
  ],
  classifieds: [
    [7214, 'Computers & Laptops', 'كمبيوترات ولابتوبات'],
    [7215, 'Video Games & Consoles', 'ألعاب الفيديو وأجهزتها'],
    [7216, 'Cameras & Drones', 'كاميرات وطائرات درون'],
    [7217, 'TV & Audio', 'تلفزيونات وصوتيات'],
    [7239, 'Pets', 'حيوانات أليفة'],
    [7240, 'Birds & Livestock', 'طيور ومواشي'],
    [7256, 'Special Phone Numbers', 'أرقام هواتف مميزة'],
  ],
  items: [
    [103161, 'Living Room', 'غرفة المعيشة'],
    [106426, 'Bedroom', 'غرفة النوم'],
    [103156, 'Kitchen & Dining', 'المطبخ والطعام'],
    [103151, 'Home Appliances', 'أجهزة منزلية'],
    [103176, 'Garden & Outdoor', 'حدائق وجلسات خارجية'],
    [103171, 'Office Furniture', 'أثاث مكتبي'],
    [103096, 'Carpets & Decor', 'سجاد وديكور'],
    [103121, 'Lighting', 'إضاءة'],
    [103111, 'Baby Gear', 'مستلزمات أطفال'],
    [103106, 'Toys', 'ألعاب أطفال'],
    [103126, "Children's Clothes", 'ملابس أطفال'],
    [103396, "Women's Fashion", 'أزياء نسائية'],
    [103136, "Men's Fashion", 'أزياء رجالية'],
    [103141, 'Bags', 'حقائب'],
    [103146, 'Shoes', 'أحذية'],
    [115291, 'Watches', 'ساعات'],
    [103166, 'Jewellery', 'مجوهرات'],
    [103181, 'Perfume & Beauty', 'عطور وجمال'],
    [103186, 'Sports & Fitness', 'رياضة ولياقة'],
    [103201, 'Bicycles & Scooters', 'دراجات وسكوترات'],
    [103191, 'Camping', 'مستلزمات التخييم'],
    [103196, 'Fishing', 'صيد الأسماك'],
    [103206, 'Musical Instruments', 'آلات موسيقية'],
    [103211, 'Books', 'كتب'],
    [103216, 'Art & Antiques', 'فنون وتحف'],
  ],
  services: [
    [103011, 'Cleaning', 'تنظيف'],
    [103016, 'Moving & Transport', 'نقل عفش'],
    [103021, 'Renovation & Contracting', 'مقاولات وصيانة'],
    [103026, 'AC & Appliance Repair', 'تصليح مكيفات وأجهزة'],
    [103031, 'Plumbing & Electrical', 'سباكة وكهرباء'],
    [103036, 'Pest Control', 'مكافحة حشرات'],
    [103041, 'Events & Weddings', 'مناسبات وأفراح'],
    [103046, 'Interior Design', 'تصميم داخلي'],
    [103051, 'Gardens & Pools', 'حدائق ومسابح'],
    [103056, 'Tutoring', 'دروس خصوصية'],
    [103061, 'Beauty & Wellness', 'جمال وعناية'],
    [103066, 'Photography', 'تصوير'],
    [103071, 'Car Care', 'عناية بالسيارات'],
    [103076, 'Computer & IT', 'كمبيوتر وتقنية'],
    [103081, 'Printing & Design', 'طباعة وتصميم'],
    [103086, 'Catering', 'ضيافة وطعام'],
    [103091, 'Translation & Typing', 'ترجمة وطباعة معاملات'],
    [114786, 'Pet Care', 'رعاية حيوانات'],
    [114791, 'Tailoring', 'خياطة'],
    [114946, 'Business Setup', 'تأسيس شركات'],
    [115211, 'Laundry', 'غسيل وكي'],
    [118341, 'Security & CCTV', 'كاميرات وأمن'],
    [118336, 'Travel & Tours', 'سفر ورحلات'],
    [114921, 'Marketing', 'تسويق وإعلان'],
    [123566, 'Driving Lessons', 'تعليم قيادة'],
    [126043, 'Childcare', 'رعاية أطفال'],
    [125796, 'Personal Training', 'تدريب شخصي'],
  ],
} as const satisfies Record<string, readonly OptionRow[]>;

/** Job titles in English, in Arabic for men, and in Arabic for women. `leads` marks positions that need experience. */
export type JobPosition = readonly [en: string, ar: string, feminine: string, kind?: 'leads' | 'womenOnly'];

export const jobRoles: readonly [role: OptionRow, ...positions: JobPosition[]][] = [
  [
    [115636, 'Accounting & Finance', 'محاسبة ومالية'],
    ['Accountant', 'محاسب', 'محاسبة'],
    ['Financial Analyst', 'محلل مالي', 'محللة مالية'],
    ['Auditor', 'مدقق حسابات', 'مدققة حسابات'],
  ],
  [
    [115766, 'Administration', 'إدارة وسكرتارية'],
    ['Office Administrator', 'إداري مكتب', 'إدارية مكتب'],
    ['Executive Secretary', 'سكرتير تنفيذي', 'سكرتيرة تنفيذية'],
  ],
  [
    [115836, 'Architecture', 'هندسة معمارية'],
    ['Architect', 'مهندس معماري', 'مهندسة معمارية'],
    ['Draughtsman', 'رسام هندسي', 'رسامة هندسية'],
  ],
  [
    [115871, 'Aviation', 'طيران'],
    ['Cabin Crew', 'مضيف طيران', 'مضيفة طيران'],
    ['Ground Staff', 'موظف خدمات أرضية', 'موظفة خدمات أرضية'],
  ],
  [
    [116001, 'Banking', 'بنوك'],
    ['Relationship Manager', 'مدير علاقات', 'مديرة علاقات', 'leads'],
    ['Teller', 'أمين صندوق', 'أمينة صندوق'],
  ],
  [
    [116131, 'Construction', 'إنشاءات'],
    ['Site Supervisor', 'مشرف موقع', 'مشرفة موقع', 'leads'],
    ['Safety Officer', 'مسؤول سلامة', 'مسؤولة سلامة'],
  ],
  [
    [116256, 'Customer Service', 'خدمة عملاء'],
    ['Call Centre Agent', 'موظف مركز اتصال', 'موظفة مركز اتصال'],
    ['Receptionist', 'موظف استقبال', 'موظفة استقبال'],
  ],
  [
    [116396, 'Design & Creative', 'تصميم وإبداع'],
    ['Graphic Designer', 'مصمم جرافيك', 'مصممة جرافيك'],
    ['Video Editor', 'محرر فيديو', 'محررة فيديو'],
  ],
  [
    [116441, 'Education', 'تعليم'],
    ['Primary Teacher', 'معلم ابتدائي', 'معلمة ابتدائي'],
    ['Nursery Assistant', 'مساعد حضانة', 'مساعدة حضانة'],
  ],
  [
    [116531, 'Engineering', 'هندسة'],
    ['Civil Engineer', 'مهندس مدني', 'مهندسة مدنية'],
    ['Electrical Engineer', 'مهندس كهرباء', 'مهندسة كهرباء'],
  ],
  [
    [116661, 'Healthcare', 'رعاية صحية'],
    ['Registered Nurse', 'ممرض مسجل', 'ممرضة مسجلة'],
    ['Pharmacist', 'صيدلي', 'صيدلانية'],
  ],
  [
    [116791, 'Hospitality', 'ضيافة وفنادق'],
    ['Barista', 'باريستا', 'باريستا'],
    ['Restaurant Manager', 'مدير مطعم', 'مديرة مطعم', 'leads'],
  ],
  [
    [116881, 'Human Resources', 'موارد بشرية'],
    ['HR Officer', 'موظف موارد بشرية', 'موظفة موارد بشرية'],
    ['Recruiter', 'مسؤول توظيف', 'مسؤولة توظيف'],
  ],
  [
    [116926, 'Information Technology', 'تقنية معلومات'],
    ['Software Developer', 'مطور برمجيات', 'مطورة برمجيات'],
    ['IT Support', 'موظف دعم فني', 'موظفة دعم فني'],
  ],
  [
    [116956, 'Insurance', 'تأمين'],
    ['Claims Officer', 'مسؤول مطالبات', 'مسؤولة مطالبات'],
  ],
  [
    [117341, 'Legal', 'قانون'],
    ['Legal Counsel', 'مستشار قانوني', 'مستشارة قانونية'],
    ['Paralegal', 'مساعد قانوني', 'مساعدة قانونية'],
  ],
  [
    [117471, 'Logistics', 'خدمات لوجستية'],
    ['Logistics Coordinator', 'منسق لوجستي', 'منسقة لوجستية'],
    ['Storekeeper', 'أمين مستودع', 'أمينة مستودع'],
  ],
  [
    [117516, 'Drivers', 'سائقون'],
    ['Light Vehicle Driver', 'سائق مركبة خفيفة', 'سائقة مركبة خفيفة'],
    ['Delivery Rider', 'سائق توصيل', 'سائقة توصيل'],
  ],
  [
    [117591, 'Marketing', 'تسويق'],
    ['Social Media Specialist', 'أخصائي تواصل اجتماعي', 'أخصائية تواصل اجتماعي'],
    ['Marketing Executive', 'تنفيذي تسويق', 'تنفيذية تسويق'],
  ],
  [
    [117596, 'Media', 'إعلام'],
    ['Presenter', 'مقدم برامج', 'مقدمة برامج'],
    ['Copywriter', 'كاتب محتوى', 'كاتبة محتوى'],
  ],
  [
    [117736, 'Oil & Gas', 'نفط وغاز'],
    ['Process Operator', 'مشغل عمليات', 'مشغلة عمليات'],
  ],
  [
    [117821, 'Real Estate', 'عقارات'],
    ['Property Consultant', 'مستشار عقاري', 'مستشارة عقارية'],
    ['Leasing Officer', 'مسؤول تأجير', 'مسؤولة تأجير'],
  ],
  [
    [117996, 'Retail', 'مبيعات تجزئة'],
    ['Sales Associate', 'بائع', 'بائعة'],
    ['Store Manager', 'مدير متجر', 'مديرة متجر', 'leads'],
  ],
  [
    [126078, 'Sales', 'مبيعات'],
    ['Sales Executive', 'تنفيذي مبيعات', 'تنفيذية مبيعات'],
    ['Key Account Manager', 'مدير حسابات رئيسية', 'مديرة حسابات رئيسية', 'leads'],
  ],
  [
    [126079, 'Beauty & Salon', 'تجميل وصالونات'],
    ['Hair Stylist', 'مصفف شعر', 'مصففة شعر'],
    ['Nail Technician', 'أخصائي أظافر', 'أخصائية أظافر'],
  ],
  [
    [126080, 'Security', 'أمن وحراسة'],
    ['Security Guard', 'حارس أمن', 'حارسة أمن'],
  ],
  [
    [126081, 'Technicians', 'فنيون'],
    ['AC Technician', 'فني تكييف', 'فنية تكييف'],
    ['Car Mechanic', 'ميكانيكي سيارات', 'ميكانيكية سيارات'],
  ],
  [
    [126082, 'Fitness & Sports', 'رياضة ولياقة'],
    ['Personal Trainer', 'مدرب شخصي', 'مدربة شخصية'],
    ['Swimming Coach', 'مدرب سباحة', 'مدربة سباحة'],
  ],
  [
    [126083, 'Housekeeping', 'خدمات منزلية'],
    ['Cook', 'طباخ', 'طباخة'],
    ['Nanny', 'مربية', 'مربية', 'womenOnly'],
  ],
];

/** Categories of the properties back end with their purpose (1 is rent, 2 is sale) and property types. */
export const propertyCategories = [
  {
    category: [1, 'Rent', 'إيجار'],
    top: ids.Properties,
    purpose: 1,
    types: [
      [1, 'Apartment', 'شقة'],
      [2, 'Villa', 'فيلا'],
      [3, 'Hotel Stay', 'إقامة فندقية'],
      [4, 'Shared', 'سكن مشترك'],
    ],
  },
  {
    category: [2, 'Rent', 'إيجار'],
    top: ids.CommercialProperties,
    purpose: 1,
    types: [
      [5, 'Retail', 'محل تجاري'],
      [6, 'Warehouse', 'مستودع'],
      [7, 'Labour Camp', 'سكن عمال'],
      [8, 'Land', 'أرض'],
      [9, 'Storage', 'مخزن'],
      [10, 'Building or Compound', 'مبنى أو مجمع'],
      [11, 'Office', 'مكتب'],
      [12, 'Commercial Space', 'مساحة تجارية'],
    ],
  },
  {
    category: [3, 'Sale', 'بيع'],
    top: ids.Properties,
    purpose: 2,
    types: [
      [14, 'Apartment', 'شقة'],
      [15, 'Villa', 'فيلا'],
      [16, 'Full Building', 'مبنى كامل'],
    ],
  },
  {
    category: [4, 'Sale', 'بيع'],
    top: ids.CommercialProperties,
    purpose: 2,
    types: [
      [17, 'Office Space', 'مكتب'],
      [18, 'Retail', 'محل تجاري'],
      [19, 'Warehouse', 'مستودع'],
      [20, 'Labour Camp', 'سكن عمال'],
      [21, 'Land', 'أرض'],
      [22, 'Business', 'نشاط تجاري'],
      [23, 'Building or Compound', 'مبنى أو مجمع'],
      [24, 'Commercial Space', 'مساحة تجارية'],
    ],
  },
  {
    category: [5, 'Sale', 'بيع'],
    top: ids.InternationalProperties,
    purpose: 2,
    types: [
      [25, 'Apartment', 'شقة'],
      [27, 'House', 'منزل'],
      [28, 'Land', 'أرض'],
    ],
  },
] as const satisfies readonly { category: OptionRow; top: number; purpose: 1 | 2; types: readonly OptionRow[] }[];

export const offerCategories: readonly [category: OptionRow, ...children: OptionRow[]][] = [
  [
    [201, 'Food & Drink', 'مطاعم ومقاهٍ'],
    [211, 'Restaurants', 'مطاعم'],
    [212, 'Cafés', 'مقاهٍ'],
    [213, 'Desserts', 'حلويات'],
  ],
  [
    [202, 'Beauty & Spa', 'جمال وسبا'],
    [221, 'Salons', 'صالونات'],
    [222, 'Massage', 'مساج'],
  ],
  [
    [203, 'Leisure', 'ترفيه'],
    [231, 'Sea & Desert', 'بحر وبر'],
    [232, 'Family Fun', 'ترفيه عائلي'],
  ],
  [
    [204, 'Fitness', 'لياقة'],
    [241, 'Gyms', 'صالات رياضية'],
    [242, 'Classes', 'حصص تدريب'],
  ],
  [
    [205, 'Services', 'خدمات'],
    [251, 'Car Care', 'عناية بالسيارات'],
    [252, 'Home Services', 'خدمات منزلية'],
  ],
];
