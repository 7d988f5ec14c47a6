import { CATEGORIES_IDS as ids, NEXT_SHOWROOM_SUB_ID, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { OptionRow, Translation } from '../localization';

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

/** Decides on pay and experience: 1 is for beginners, 4 for managers. */
type JobGrade = 1 | 2 | 3 | 4;

type JobRoleRow = readonly [
  role: OptionRow,
  tasks: Translation,
  ...positions: (readonly [en: string, arabicForMen: string, arabicForWomen: string, JobGrade, womenOnly?: true])[],
];

const jobRoleRows: readonly JobRoleRow[] = [
  [
    [115636, 'Accounting & Finance', 'محاسبة ومالية'],
    { en: 'keep the books and prepare the monthly report', ar: 'مسك الدفاتر وإعداد التقرير الشهري' },
    ['Accountant', 'محاسب', 'محاسبة', 3],
    ['Financial Analyst', 'محلل مالي', 'محللة مالية', 3],
    ['Auditor', 'مدقق حسابات', 'مدققة حسابات', 3],
  ],
  [
    [115766, 'Administration', 'إدارة وسكرتارية'],
    {
      en: 'answer e-mails, plan meetings and keep the files in order',
      ar: 'الرد على المراسلات وتنظيم الاجتماعات والملفات',
    },
    ['Office Administrator', 'إداري مكتب', 'إدارية مكتب', 2],
    ['Executive Secretary', 'سكرتير تنفيذي', 'سكرتيرة تنفيذية', 2],
  ],
  [
    [115836, 'Architecture', 'هندسة معمارية'],
    { en: 'draw plans and check them on site', ar: 'رسم المخططات ومراجعتها في الموقع' },
    ['Architect', 'مهندس معماري', 'مهندسة معمارية', 3],
    ['Draughtsman', 'رسام هندسي', 'رسامة هندسية', 2],
  ],
  [
    [115871, 'Aviation', 'طيران'],
    { en: 'look after passengers and follow the safety rules', ar: 'العناية بالمسافرين والالتزام بإجراءات السلامة' },
    ['Cabin Crew', 'مضيف طيران', 'مضيفة طيران', 3],
    ['Ground Staff', 'موظف خدمات أرضية', 'موظفة خدمات أرضية', 2],
  ],
  [
    [116001, 'Banking', 'بنوك'],
    { en: 'advise customers on accounts, cards and loans', ar: 'إرشاد العملاء بشأن الحسابات والبطاقات والقروض' },
    ['Relationship Manager', 'مدير علاقات', 'مديرة علاقات', 4],
    ['Teller', 'أمين صندوق', 'أمينة صندوق', 2],
  ],
  [
    [116131, 'Construction', 'إنشاءات'],
    { en: 'supervise safety and quality on a building site', ar: 'متابعة السلامة والجودة في موقع البناء' },
    ['Site Supervisor', 'مشرف موقع', 'مشرفة موقع', 4],
    ['Safety Officer', 'مسؤول سلامة', 'مسؤولة سلامة', 3],
  ],
  [
    [116256, 'Customer Service', 'خدمة عملاء'],
    { en: 'answer calls, book appointments and solve complaints', ar: 'الرد على المكالمات وحجز المواعيد وحل الشكاوى' },
    ['Call Centre Agent', 'موظف مركز اتصال', 'موظفة مركز اتصال', 2],
    ['Receptionist', 'موظف استقبال', 'موظفة استقبال', 2],
  ],
  [
    [116396, 'Design & Creative', 'تصميم وإبداع'],
    { en: 'design posts, brochures and short videos', ar: 'تصميم المنشورات والكتيبات ومقاطع الفيديو' },
    ['Graphic Designer', 'مصمم جرافيك', 'مصممة جرافيك', 2],
    ['Video Editor', 'محرر فيديو', 'محررة فيديو', 2],
  ],
  [
    [116441, 'Education', 'تعليم'],
    { en: 'teach young children with games, songs and patience', ar: 'تعليم الأطفال باللعب والأناشيد والصبر' },
    ['Primary Teacher', 'معلم ابتدائي', 'معلمة ابتدائي', 3],
    ['Nursery Assistant', 'مساعد حضانة', 'مساعدة حضانة', 1],
  ],
  [
    [116531, 'Engineering', 'هندسة'],
    { en: 'plan the work, check it on site and write reports', ar: 'تخطيط الأعمال وفحصها في الموقع وكتابة التقارير' },
    ['Civil Engineer', 'مهندس مدني', 'مهندسة مدنية', 3],
    ['Electrical Engineer', 'مهندس كهرباء', 'مهندسة كهرباء', 3],
  ],
  [
    [116661, 'Healthcare', 'رعاية صحية'],
    { en: 'look after patients and explain their medicine', ar: 'العناية بالمرضى وشرح أدويتهم' },
    ['Registered Nurse', 'ممرض مسجل', 'ممرضة مسجلة', 3],
    ['Pharmacist', 'صيدلي', 'صيدلانية', 3],
  ],
  [
    [116791, 'Hospitality', 'ضيافة وفنادق'],
    { en: 'welcome guests, take orders and make good coffee', ar: 'استقبال الضيوف وأخذ الطلبات وتحضير القهوة' },
    ['Barista', 'باريستا', 'باريستا', 1],
    ['Restaurant Manager', 'مدير مطعم', 'مديرة مطعم', 4],
  ],
  [
    [116881, 'Human Resources', 'موارد بشرية'],
    { en: 'interview applicants and prepare contracts', ar: 'مقابلة المتقدمين وإعداد العقود' },
    ['HR Officer', 'موظف موارد بشرية', 'موظفة موارد بشرية', 3],
    ['Recruiter', 'مسؤول توظيف', 'مسؤولة توظيف', 3],
  ],
  [
    [116926, 'Information Technology', 'تقنية معلومات'],
    { en: 'keep programs and computers running, and improve them', ar: 'تشغيل البرامج وأجهزة الكمبيوتر وتطويرها' },
    ['Software Developer', 'مطور برمجيات', 'مطورة برمجيات', 3],
    ['IT Support', 'موظف دعم فني', 'موظفة دعم فني', 2],
  ],
  [
    [116956, 'Insurance', 'تأمين'],
    { en: 'check claims and arrange payments', ar: 'مراجعة المطالبات ومتابعة صرفها' },
    ['Claims Officer', 'مسؤول مطالبات', 'مسؤولة مطالبات', 3],
  ],
  [
    [117341, 'Legal', 'قانون'],
    { en: 'draft contracts and prepare cases for court', ar: 'صياغة العقود وتحضير القضايا للمحكمة' },
    ['Legal Counsel', 'مستشار قانوني', 'مستشارة قانونية', 3],
    ['Paralegal', 'مساعد قانوني', 'مساعدة قانونية', 2],
  ],
  [
    [117471, 'Logistics', 'خدمات لوجستية'],
    { en: 'receive goods, count the stock and plan deliveries', ar: 'استلام البضائع وجرد المخزون وتنظيم التوصيل' },
    ['Logistics Coordinator', 'منسق لوجستي', 'منسقة لوجستية', 3],
    ['Storekeeper', 'أمين مستودع', 'أمينة مستودع', 2],
  ],
  [
    [117516, 'Drivers', 'سائقون'],
    {
      en: 'drive safely all over Doha and keep the vehicle clean',
      ar: 'القيادة الآمنة في الدوحة والمحافظة على نظافة المركبة',
    },
    ['Light Vehicle Driver', 'سائق مركبة خفيفة', 'سائقة مركبة خفيفة', 1],
    ['Delivery Rider', 'سائق توصيل', 'سائقة توصيل', 1],
  ],
  [
    [117591, 'Marketing', 'تسويق'],
    { en: 'plan campaigns, write posts and measure the results', ar: 'تخطيط الحملات وكتابة المنشورات وقياس النتائج' },
    ['Social Media Specialist', 'أخصائي تواصل اجتماعي', 'أخصائية تواصل اجتماعي', 3],
    ['Marketing Executive', 'تنفيذي تسويق', 'تنفيذية تسويق', 3],
  ],
  [
    [117596, 'Media', 'إعلام'],
    { en: 'write and present stories in English and Arabic', ar: 'كتابة المحتوى وتقديمه بالعربية والإنجليزية' },
    ['Presenter', 'مقدم برامج', 'مقدمة برامج', 3],
    ['Copywriter', 'كاتب محتوى', 'كاتبة محتوى', 2],
  ],
  [
    [117736, 'Oil & Gas', 'نفط وغاز'],
    { en: 'monitor the process in shifts and report every change', ar: 'مراقبة العمليات في ورديات وتسجيل كل تغيير' },
    ['Process Operator', 'مشغل عمليات', 'مشغلة عمليات', 3],
  ],
  [
    [117821, 'Real Estate', 'عقارات'],
    { en: 'show homes, answer questions and prepare contracts', ar: 'عرض العقارات والرد على الأسئلة وتجهيز العقود' },
    ['Property Consultant', 'مستشار عقاري', 'مستشارة عقارية', 3],
    ['Leasing Officer', 'مسؤول تأجير', 'مسؤولة تأجير', 2],
  ],
  [
    [117996, 'Retail', 'مبيعات تجزئة'],
    {
      en: 'advise customers, fill the shelves and run the till',
      ar: 'مساعدة العملاء وترتيب الرفوف والعمل على الصندوق',
    },
    ['Sales Associate', 'بائع', 'بائعة', 1],
    ['Store Manager', 'مدير متجر', 'مديرة متجر', 4],
  ],
  [
    [126078, 'Sales', 'مبيعات'],
    { en: 'visit customers, write quotations and close deals', ar: 'زيارة العملاء وإعداد عروض الأسعار وإتمام الصفقات' },
    ['Sales Executive', 'تنفيذي مبيعات', 'تنفيذية مبيعات', 2],
    ['Key Account Manager', 'مدير حسابات رئيسية', 'مديرة حسابات رئيسية', 4],
  ],
  [
    [126079, 'Beauty & Salon', 'تجميل وصالونات'],
    { en: 'style hair and do manicures', ar: 'تصفيف الشعر والعناية بالأظافر' },
    ['Hair Stylist', 'مصفف شعر', 'مصففة شعر', 2],
    ['Nail Technician', 'أخصائي أظافر', 'أخصائية أظافر', 1],
  ],
  [
    [126080, 'Security', 'أمن وحراسة'],
    { en: 'guard the entrance, do the rounds and keep the log', ar: 'حراسة المدخل والقيام بالجولات وتدوين السجل' },
    ['Security Guard', 'حارس أمن', 'حارسة أمن', 1],
  ],
  [
    [126081, 'Technicians', 'فنيون'],
    { en: 'find faults, repair them and explain the bill', ar: 'كشف الأعطال وإصلاحها وشرح الفاتورة' },
    ['AC Technician', 'فني تكييف', 'فنية تكييف', 2],
    ['Car Mechanic', 'ميكانيكي سيارات', 'ميكانيكية سيارات', 2],
  ],
  [
    [126082, 'Fitness & Sports', 'رياضة ولياقة'],
    { en: 'coach beginners and experienced athletes', ar: 'تدريب المبتدئين والمتقدمين' },
    ['Personal Trainer', 'مدرب شخصي', 'مدربة شخصية', 2],
    ['Swimming Coach', 'مدرب سباحة', 'مدربة سباحة', 2],
  ],
  [
    [126083, 'Housekeeping', 'خدمات منزلية'],
    { en: 'cook healthy meals and look after children', ar: 'طبخ وجبات صحية والعناية بالأطفال' },
    ['Cook', 'طباخ', 'طباخة', 2],
    ['Nanny', 'مربية', 'مربية', 1, true],
  ],
];

export interface JobPosition {
  en: string;
  arabicForMen: string;
  arabicForWomen: string;
  grade: JobGrade;
  womenOnly?: true;
}

export const jobRoles = jobRoleRows.map(
  ([role, tasks, ...positions]): readonly [role: OptionRow, tasks: Translation, positions: readonly JobPosition[]] => [
    role,
    tasks,
    positions.map(([en, arabicForMen, arabicForWomen, grade, womenOnly]) => ({
      en,
      arabicForMen,
      arabicForWomen,
      grade,
      womenOnly,
    })),
  ],
);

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
