import type { ImpliedDetails } from './detailRows';

/** A demo ad of the main site. With a price of 0 the app shows "Price on request". */
export type SiteAdRow = readonly [
  title: string,
  text: string,
  more: readonly [sub: number, price: number, picture: string, implied?: ImpliedDetails],
];

const likeNew: ImpliedDetails = { condition: 'likeNew' };
const used: ImpliedDetails = { condition: 'used' };
const pickUp: ImpliedDetails = { delivery: 'pickUp' };

export const otherVehicles: readonly SiteAdRow[] = [
  [
    'Yamaha R6 2019, 11,000 km',
    'Registered until June, new chain and rear tyre. Helmet size M goes with it.',
    [
      103001,
      24500,
      'motorcycle-blue',
      { selectedOptionIds: { vehicle_make: 1, vehicle_model: 11, vehicle_year: 2019, kilometre: 11000 } },
    ],
  ],
  [
    'Vespa Primavera 150, like new',
    'Ridden at weekends only, 1,900 km since last winter. Service book and two keys.',
    [103001, 13800, 'scooter-green', { selectedOptionIds: { vehicle_make: 4, vehicle_model: 41 }, ...likeNew }],
  ],
  [
    'دراجة هوندا 250 للبر مع العدة',
    'الدباب نظيف ومعدل للبر، معه خوذة وقفازات وجهاز شحن البطارية.',
    [103001, 9500, 'motorcycle-red', { selectedOptionIds: { vehicle_make: 2, vehicle_model: 22 } }],
  ],
  [
    'Harley Iron 883, custom exhaust',
    'Garage kept in West Bay, serviced each spring. Test ride with licence only.',
    [
      103001,
      31000,
      'motorcycle-black',
      { districtName: 'West Bay', selectedOptionIds: { vehicle_make: 3, vehicle_model: 31 } },
    ],
  ],
  [
    'Mercedes 280 SE 1982, restored',
    'Five years of work and a folder full of invoices. Original colour, four doors.',
    [103006, 165000, 'saloon-beige', { selectedOptionIds: { vehicle_year: 1982 } }],
  ],
  [
    'لاندكروزر 1990 ربع مجدد بالكامل',
    'مكينة مجددة وصبغ جديد، جاهز للمعارض والبر. للجادين فقط.',
    [103006, 118000, 'suv-beige', { selectedOptionIds: { vehicle_year: 1990 } }],
  ],
  [
    'Mitsubishi Canter 2017, chiller box',
    'Works every day for a bakery, which has bought a bigger one.',
    [106646, 58000, 'truck', { selectedOptionIds: { vehicle_year: 2017 }, ...used }],
  ],
  [
    'Green farm tractor, 2,900 hours',
    'Ready for inspection in the Industrial Area, street 24. Loading on your truck included.',
    [106646, 74000, 'tractor', { ...pickUp, districtName: 'Industrial Area' }],
  ],
  [
    '30-seat bus, Toyota Coaster 2018',
    'School bus with belts on all seats and cold AC. Permit valid.',
    [106646, 112000, 'bus', { selectedOptionIds: { vehicle_year: 2018 } }],
  ],
  [
    '28 ft fishing boat with two 150 hp engines',
    'Silvercraft hull, GPS, fish finder, cool box. Berth at Al Wakrah until March can be taken over.',
    [103116, 138000, 'speedboat', pickUp],
  ],
  [
    'Sea-Doo Spark, trailer included',
    'One owner, always washed with fresh water. 64 hours.',
    [103116, 22500, 'jetski'],
  ],
  [
    'قارب نزهة 33 قدم نظيف جداً',
    'استعمال عائلي خفيف، غرفة وحمام وجلسة أمامية. المعاينة في مرسى اللؤلؤة.',
    [103116, 265000, 'sailboat', { districtName: 'The Pearl', ...likeNew, ...pickUp }],
  ],
  [
    'Family caravan, sleeps 5, solar panels',
    'Stood two seasons in Sealine. AC, shower and a small kitchen, all working.',
    [125656, 46000, 'caravan', used],
  ],
  ['رقم لوحة خماسي مميز للبيع', 'الرقم باسم المالك ونقل الملكية في نفس اليوم.', [106566, 35000, 'plate']],
  [
    'Five-digit plate, easy to remember',
    'Transfer on the spot at the traffic department in Madinat Khalifa.',
    [106566, 18000, 'plate', { districtName: 'Madinat Khalifa' }],
  ],
  [
    'Four 20" Patrol rims with tyres',
    'Taken off at 6,000 km, no scratches. Tyres from this year.',
    [103101, 3800, 'alloy', likeNew],
  ],
  [
    'Desert tent for two, packs small',
    'Fits behind the seats of any car. Used for three trips, mattress included.',
    [103101, 290, 'camping'],
  ],
];

export const classifieds: readonly SiteAdRow[] = [
  [
    'MacBook Air M2, 13", 256 GB, battery 94%',
    'Bought at Villaggio, box and charger included. No dents, keyboard like new.',
    [7214, 2650, 'laptop', likeNew],
  ],
  [
    'Gaming PC, RTX 4070, 32 GB RAM',
    'Built by myself last year, runs everything at 1440p. Monitor can go with it for 600 more.',
    [7214, 5200, 'desktop-computer'],
  ],
  ['لابتوب ديل للدراسة نظيف', 'الجهاز سريع وبحالة ممتازة، معه الشاحن وحقيبة.', [7214, 1150, 'laptop', likeNew]],
  [
    'HP laser printer, two toners',
    'Moved to a smaller office. Prints 30 pages a minute, works with Wi-Fi.',
    [7214, 420, 'printer'],
  ],
  [
    'Mechanical keyboard and mouse set',
    'Brown switches, quiet enough for the office. Used for two months.',
    [7214, 260, 'keyboard'],
  ],
  [
    'PlayStation 5 with 2 controllers and 4 games',
    'Disc version. FIFA, Spider-Man, Gran Turismo and Astro Bot. Son has exams!',
    [7215, 1750, 'video-game'],
  ],
  ['Nintendo Switch OLED, white', 'Screen protector since day one. Mario Kart included.', [7215, 980, 'game-console']],
  ['أكس بوكس سيريس أكس نظيف', 'مع يد إضافية وثلاث ألعاب، السبب قلة الاستعمال.', [7215, 1450, 'video-game']],
  [
    'Sony A7 III with 28-70 mm lens',
    'Shutter count 21,000. Two batteries and a bag. Great for weddings.',
    [7216, 4600, 'camera'],
  ],
  [
    'Canon camera with flash',
    'Both in working order, the camera has a small mark on one side.',
    [7216, 450, 'camera-with-flash', used],
  ],
  ['Camcorder for family films, 4K', 'Used on two holidays. Card with 128 GB included.', [7216, 1200, 'video-camera']],
  [
    'Samsung 65" QLED with wall mount',
    'Moving out on the 1st, needs two people to carry. Al Sadd, 3rd floor, lift.',
    [7217, 2400, 'tv', { districtName: 'Al Sadd', ...pickUp, seller: 'Anil Thomas' }],
  ],
  ['Retro radio, deep sound', 'Party proof. Bluetooth and cable, plays all evening.', [7217, 780, 'radio']],
  [
    'Sony noise-cancelling headphones',
    'Bought for one long flight. Case and cable are there.',
    [7217, 690, 'headphone', likeNew],
  ],
  [
    'Friendly ginger kittens, 10 weeks',
    'Vaccinated and litter trained. You can meet the mother. To a good home only.',
    [7239, 600, 'cat'],
  ],
  [
    'Golden retriever, 8 months, with papers',
    'Loves children and water. We travel for good and cannot take him along.',
    [7239, 3500, 'dog'],
  ],
  [
    'Toy fish for cats, wags its tail',
    'Runs on a battery. Our cat prefers the box that it came in.',
    [7239, 55, 'tropical-fish', likeNew],
  ],
  ['Pair of rabbits with cage', 'Calm and used to being held by kids. Hay for a month.', [7239, 250, 'rabbit']],
  ['ببغاء مكاو أحمر متكلم ومعه القفص', 'عمره سنتان ونصف، أليف جداً ويردد الكلمات.', [7240, 4200, 'parrot']],
  [
    'Arabian mare, 6 years, calm',
    'Stabled in Al Gharrafa. Ridden three times a week, good with beginners.',
    [7240, 42000, 'horse', { districtName: 'Al Gharrafa' }],
  ],
  [
    'حلال للبيع: نعيم وعرب',
    'الحلال في عزبة بأم قرن، نظيف ومحصن، والتوصيل ممكن.',
    [7240, 1900, 'ewe', { districtName: 'Umm Qarn', delivery: 'delivered' }],
  ],
  [
    'هجن للبيع سلالة طيبة',
    'تدريب منتظم في أم قرن، والمعاينة بعد الفجر.',
    [7240, 65000, 'camel', { ...pickUp, districtName: 'Umm Qarn' }],
  ],
  ['رقم جوال مميز سهل الحفظ', 'الرقم باسمي والنقل في الفرع مباشرة.', [7256, 2500, 'sim']],
  [
    'Easy phone number, ends with 5555',
    'Postpaid, no contract left. Transfer at the shop in City Center.',
    [7256, 3000, 'sim'],
  ],
];

export const items: readonly SiteAdRow[] = [
  [
    'Grey corner sofa, 3 years old',
    'Very comfortable, covers just washed. No pets, no smoking. Pick up in Al Sadd.',
    [103161, 1400, 'couch-and-lamp-grey', { districtName: 'Al Sadd', ...used, ...pickUp }],
  ],
  [
    'Two armchairs with side table',
    'From a closed hotel lounge in West Bay, solid wood frame.',
    [103161, 650, 'armchair-blue', { ...used, districtName: 'West Bay' }],
  ],
  [
    'كنبة خضراء تفصيل مع مصباح',
    'تفصيل خاص مع المساند والمصباح، استعمال سنة واحدة.',
    [103161, 3200, 'couch-and-lamp-green', used],
  ],
  [
    'TV on a stand, 43 inches',
    'Sharp picture, with remote control. I can help to carry it down.',
    [103161, 480, 'tv', pickUp],
  ],
  ['King size bed with mattress', 'Storage under the bed. Mattress has always had a protector.', [106426, 1250, 'bed']],
  [
    'Single bed for children, purple',
    'With a drawer and a good mattress. Some stickers, they come off.',
    [106426, 350, 'bed', used],
  ],
  ['Oval mirror with golden frame', 'Never leaned against anything, perfect glass.', [106426, 290, 'mirror', likeNew]],
  ['Dining table with two chairs', 'Solid acacia. One chair has a new seat.', [103156, 1100, 'dining-table', used]],
  ['Cast iron pan, enamelled', 'Heavy and as good as new. It will outlive us all.', [103156, 380, 'cooking', likeNew]],
  ['طقم شاي وقهوة ضيافة فاخر', 'جديد بالكرتون، هدية لم تستعمل.', [103156, 320, 'teapot', { condition: 'new' }]],
  [
    'LG washing machine, 9 kg',
    'Five years old, quiet, just serviced. Selling because the new flat has one.',
    [103151, 700, 'washer', used],
  ],
  [
    'Coffee machine with grinder',
    'Makes better flat white than the mall. Descaled last week.',
    [103151, 1350, 'coffee-machine'],
  ],
  ['Vacuum robot, maps the whole flat', 'New brushes, runs 90 minutes. Cat hair approved.', [103151, 620, 'vacuum']],
  [
    'Large sun umbrella with mat',
    'For the beach or the garden, opens with a crank. The mat is washable.',
    [103176, 540, 'umbrella-on-ground'],
  ],
  [
    'Potted plants, big and small',
    'Ten plants that survived two summers on my terrace. Take all.',
    [103176, 220, 'potted-plant'],
  ],
  [
    'Armchair for a waiting room, green',
    'Bought four, we are now three. The cover is new.',
    [103171, 380, 'armchair-green'],
  ],
  [
    'Filing cabinets, 3 pieces with keys',
    'From our old office in Najma. Small dents, locks work.',
    [103171, 300, 'file-cabinet', { ...used, districtName: 'Najma' }],
  ],
  [
    'Handmade carpet, 2 x 3 m, deep red',
    'Brought from Isfahan by my uncle. Cleaned professionally.',
    [103096, 2800, 'rug'],
  ],
  [
    'Framed prints of hills, houses and rooms',
    'Ready to hang, 50 x 70 cm each. 30 prints, for an estate agency.',
    [103096, 340, 'framed-picture'],
  ],
  ['Oil lamp, painted by hand', 'Lovely for Ramadan evenings. Burns for six hours.', [103121, 180, 'diya-lamp']],
  ['Smart light bulb, warm light', 'Dims in three steps, no flicker.', [103121, 95, 'light-bulb']],
  [
    'Stroller, folds with one hand',
    'Went to three airports and still rolls straight. Rain cover included.',
    [103111, 650, 'stroller'],
  ],
  [
    'Bottles and warmer, hardly used',
    'Our daughter preferred another brand. Sterilised.',
    [103111, 120, 'baby-bottle', likeNew],
  ],
  [
    'Big box of jigsaw puzzles',
    'About four kilos, no piece missing. Sorted once, never again.',
    [103106, 260, 'puzzle-piece'],
  ],
  ['Giant teddy bear, 1.4 m', 'Hugged, but clean. Fits on the back seat with a belt.', [103106, 150, 'teddy-bear']],
  [
    'Girl clothes, age 4 to 6, 20 pieces',
    'Dresses, jeans and two jackets from one family.',
    [103126, 200, 'dress-pink'],
  ],
  ['زي مدرسي بحالة ممتازة', 'مقاس 8 سنوات، ثلاث قطع.', [103126, 75, 't-shirt', likeNew]],
  [
    'Evening dress, emerald, size M',
    'Worn once to a wedding at the Sheraton. Dry cleaned.',
    [103396, 480, 'dress-green', { ...likeNew, seller: 'Emma Clarke' }],
  ],
  [
    'عباية مطرزة جديدة',
    'مقاس 56، قماش بارد، لم تلبس.',
    [103396, 350, 'abaya', { condition: 'new', seller: 'نورة السليطي' }],
  ],
  ['Blue shirt and silk tie, tailored', 'For someone about 178 cm. Worn to one wedding.', [103136, 420, 'necktie']],
  [
    'Leather handbag, tan',
    'Real leather, bought in Florence. Dust bag included.',
    [103141, 890, 'handbag', { seller: 'Sophie Turner' }],
  ],
  ['Cabin suitcase, four wheels', 'Light and strong, lock code is easy to reset.', [103141, 160, 'luggage']],
  ['Running shoes 43, two runs old', 'Wrong size for me, my knees are sorry.', [103146, 280, 'running-shoe', likeNew]],
  ['Hiking boots, waterproof, 41', 'Ready for Oman. Laces are new.', [103146, 240, 'hiking-boot']],
  [
    'Automatic watch, steel, box and papers',
    'Serviced in 2025, keeps time within four seconds.',
    [115291, 5400, 'watch'],
  ],
  [
    'ساعة نسائية رياضية مع العلبة',
    'استعمال خفيف جداً وبدون خدوش.',
    [115291, 1300, 'watch', { ...likeNew, seller: 'أم سارة' }],
  ],
  [
    'White gold ring with blue stone, 18k',
    'Certificate and receipt from the Gold Souq. Size 54.',
    [103166, 1950, 'ring'],
  ],
  ['Amber prayer beads with tassel', 'A gift that deserves to be used.', [103166, 1200, 'prayer-beads']],
  ['دهن عود كمبودي معتق', 'رائحة ثابتة، أصلي ومضمون.', [103181, 900, 'perfume']],
  ['Perfume, 100 ml, almost full', 'Sprayed twice. Too sweet for me.', [103181, 260, 'perfume', likeNew]],
  [
    'Dumbbells up to 24 kg with bench',
    'They have collected dust long enough. Ground floor, park in front.',
    [103186, 850, 'dumbbells', pickUp],
  ],
  ['Tennis racket and three balls', 'Played one season at Aspire. New grip.', [103186, 320, 'tennis', used]],
  [
    'Match football, size 5',
    'Official ball of the league, played with once. Holds its air.',
    [103186, 210, 'soccer-ball'],
  ],
  [
    'Road bike, carbon, size 54',
    'Rode the Olympic cycling track with it. Serviced in November.',
    [103201, 4300, 'bicycle'],
  ],
  ['E-scooter, 35 km range', 'Legal on the Lusail paths. Charger and helmet.', [103201, 1100, 'kick-scooter']],
  [
    'Winter camp tent for 10 people',
    'Poles complete, carpet and lamps go with it. Used for two seasons in Sealine.',
    [103191, 2600, 'camping', used],
  ],
  ['Cool box, keeps ice for 4 days', '65 litres, wheels and handle.', [103191, 310, 'cool-box']],
  ['Two fishing rods with reels', 'For shore and boat, with a full tackle box.', [103196, 390, 'fishing-pole']],
  ['Oud made in Aleppo, warm sound', 'Hard case and new strings. Happy to play it for you.', [103206, 1700, 'oud']],
  [
    'Digital piano, 88 keys, weighted',
    'Stand, pedal and bench. My neighbours say it is time.',
    [103206, 2100, 'musical-keyboard'],
  ],
  ['Thriller novels, 25 books', 'English, all read once. Only together.', [103211, 130, 'books']],
  ['كتب أطفال عربية 40 قصة', 'مناسبة من 3 إلى 8 سنوات، بحالة جيدة.', [103211, 110, 'books']],
  [
    'Old clay vase from the souq',
    'My grandfather bought it in the seventies. Signed on the bottom.',
    [103216, 750, 'amphora'],
  ],
  ['Oil painting of green hills, 90 x 60', 'Signed by the artist, with frame.', [103216, 1600, 'framed-picture']],
];

export const services: readonly SiteAdRow[] = [
  [
    'Deep cleaning for flats and villas',
    'Team of four with our own machines. Move-in and move-out cleaning, same week.',
    [103011, 350, 'broom'],
  ],
  ['Hourly cleaning, ladies team', 'Regular cleaners, 4 hours at least. Materials on request.', [103011, 30, 'sponge']],
  ['نقل عفش مع الفك والتركيب', 'سيارات مغلقة ونجار متخصص، نعمل كل أيام الأسبوع.', [103016, 500, 'delivery-truck']],
  [
    'Pickup with driver for small moves',
    'From one sofa to a studio. Price depends on the distance.',
    [103016, 120, 'pickup-truck'],
  ],
  [
    'Villa renovation and extensions',
    'Drawings, permit and work from one hand. Ask to see our finished projects.',
    [103021, 0, 'building-construction'],
  ],
  ['Gypsum, paint and floors', 'Free visit and a written price on the same day.', [103021, 0, 'paintbrush']],
  ['AC not cooling? Fixed today', 'Split and window units. Visit is free if we do the repair.', [103026, 80, 'wrench']],
  ['تصليح غسالات وثلاجات في البيت', 'قطع أصلية وضمان ثلاثة أشهر على الإصلاح.', [103026, 75, 'toolbox']],
  [
    'Plumber and electrician, 24 hours',
    'Leaks, heaters, breakers. We come with the usual parts in the van.',
    [103031, 100, 'screwdriver'],
  ],
  [
    'Pest control with warranty',
    'No smell, safe for children after two hours. Six months warranty.',
    [103036, 200, 'bug'],
  ],
  [
    'Wedding stage and flowers',
    'See our last twenty weddings on request. We book up early for winter.',
    [103041, 0, 'bouquet'],
  ],
  ['تنظيم أعياد ميلاد وحفلات تخرج', 'بالونات وكيك وتصوير بباقة واحدة.', [103041, 0, 'balloon']],
  [
    'Interior design for flats',
    '3D views within a week, furniture list with links and prices.',
    [103046, 0, 'triangular-ruler'],
  ],
  ['Garden care and irrigation', 'Weekly visits, seasonal flowers, new sprinklers.', [103051, 0, 'seedling']],
  [
    'Maths and physics, IGCSE and IB',
    'Fifteen years of teaching in Doha. First lesson is free.',
    [103056, 150, 'graduation-cap'],
  ],
  ['معلمة لغة عربية للأطفال', 'تأسيس وقراءة وإملاء، الحضور إلى المنزل.', [103056, 120, 'open-book']],
  [
    'Bridal make-up at home',
    'Trial included. Products for sensitive skin.',
    [103061, 700, 'lipstick', { seller: 'Sophie Turner' }],
  ],
  [
    'Family photos at the Corniche',
    'One golden hour, 40 edited pictures within five days.',
    [103066, 600, 'camera', { seller: 'Sami Khoury' }],
  ],
  ['Car wash at your door', 'With steam and little water. Tell us where it is parked.', [103071, 45, 'soap']],
  [
    'Polish and ceramic coating',
    'Two days, five years of shine. Shop in the Industrial Area.',
    [103071, 1200, 'sparkles', { districtName: 'Industrial Area' }],
  ],
  [
    'Home Wi-Fi that reaches every room',
    'We measure first, then place the access points.',
    [103076, 250, 'satellite-antenna'],
  ],
  ['Business cards in two days', 'Design included, 500 cards on thick paper.', [103081, 180, 'printer']],
  [
    'Home-cooked Indian lunch, monthly plan',
    'Five days a week, delivered before noon. Veg and non-veg.',
    [103086, 420, 'curry-rice', { seller: 'Priya Nair' }],
  ],
  ['ضيافة قهوة عربية للمناسبات', 'فريق مدرب مع كامل المعدات.', [103086, 900, 'teapot']],
  ['Legal translation, same day', 'English, Arabic and French, with stamp.', [103091, 60, 'page-facing-up']],
  ['Cat sitting while you travel', 'Daily visit with photos. References from ten families.', [114786, 60, 'cat']],
  ['Tailor for suits and curtains', 'Measurements at home, fitting after one week.', [114791, 200, 'sewing-needle']],
  [
    'Open your company in Doha',
    'Trade name, licence and bank account. Fixed fee after the first talk.',
    [114946, 0, 'briefcase'],
  ],
  ['Wash and fold, pick-up and delivery', 'By the kilo, back within 24 hours.', [115211, 12, 'basket']],
  ['CCTV for shops and villas', 'Approved installer, view on your phone.', [118341, 0, 'video-camera']],
  [
    'Desert safari with dinner',
    'Dune driving, sunset at the inland sea, grill and tea. From four people.',
    [118336, 220, 'camel'],
  ],
  ['Social media for restaurants', 'Twelve posts and two videos each month.', [114921, 0, 'megaphone']],
  ['Driving lessons for ladies', 'Patient teacher, automatic car, pick-up from home.', [123566, 110, 'automobile']],
  [
    'Babysitter in the evening',
    'References from five families, speaks English and Arabic.',
    [126043, 45, 'baby-bottle', { seller: 'Layla Farouk' }],
  ],
  [
    'Personal trainer, home or park',
    'Three times a week, plan and food advice included.',
    [125796, 160, 'person-lifting-weights'],
  ],
];
