import { system } from './bundle';
import type { Phone } from './phone';
import { addPhotos, choose, choosePlace, fill, startForm } from './writeAd';

/** An ad in which each field of the form is filled in, if possible with another value than the first or default one. */
export interface CompleteAd {
  /** The title that the ad has in lists, and the text below it. */
  title: string;
  subtitle: string;
  /** Fills in the form. Afterwards, its last page is open. */
  write: (phone: Phone) => Promise<void>;
  /** What the back end has to get. Files aren't listed, because the names of the uploaded ones contain the time. */
  payload: Readonly<Record<string, unknown>>;
  /** Texts of the preview for which the ad's page has another wording. */
  pageWording?: Readonly<Record<string, string>>;
}

const pickPdf = (phone: Phone) => {
  phone.services.picks = [new File([new Uint8Array(100)], 'file.pdf', { type: 'application/pdf' })];
};

/** The fields that describe uploaded pictures to the main site, in the order of the pictures. */
const describePictures = (...names: string[]) =>
  Object.fromEntries(
    names.flatMap((name, index) => [
      [`${name}[fid]`, String(index + 1)],
      [`${name}[order]`, String(index + 1)],
      [`${name}[width]`, '800'],
      [`${name}[height]`, '600'],
    ]),
  );

const formDefaults = { name: 'Noor Demo', with_details: '1', device_type: system };

/** Selects an option that needs an amount. */
async function chooseAmount(phone: Phone, row: string, option: string, amounts: Record<string, string>) {
  await phone.scrollTo(row);
  await phone.press(row);
  await phone.press(option);
  for (const [field, amount] of Object.entries(amounts)) await phone.type(field, amount);
  await phone.press('Done');
}

export const car: CompleteAd = {
  title: 'Toyota Corolla GLI 2020',
  subtitle: '45,000 QAR',
  async write(phone) {
    await startForm(phone, 'Vehicles', 'Cars');
    await fill(phone, { 'Title*': 'Corolla', 'Description*': 'One owner', 'Price*': '45000', 'Mileage*': '60,000' });
    await choose(phone, { 'Make*': 'Toyota', 'Model*': 'Corolla', 'Trim*': 'GLI', 'Year*': '2020' });
    await phone.press('Next');
    await choose(phone, {
      'Service History': 'Partial',
      Doors: '5',
      Seats: '7',
      Color: 'Blue',
      'Inside Color': 'Red',
      'Seat Type': 'Fabric',
      'Fuel Type': 'Electric',
      'Gear Type': 'Manual',
      'Wheel Drive': 'Rear-wheel drive',
      Cylinders: '6',
      Imported: 'US specification',
      'Car Features': ['Rear camera', 'Cooled seats'],
      'Insurance Type*': 'Third party',
    });
    await fill(phone, { 'Engine Size': '1.6' });
    await phone.scrollTo('Under Warranty');
    await phone.press('Under Warranty');
    await choose(phone, { 'Month*': 'March', 'Year*': '2028' });
    await phone.press('Computer Check Report');
    pickPdf(phone);
    await phone.press('Browse');
    await phone.press('Next');
    await addPhotos(phone, 4);
    // "Clear All" leaves the country's calling code in the phone number.
    await phone.press('Clear All');
    await phone.sees('+974');
    await choose(phone, { 'Location*': 'West Bay, Doha' });
    await fill(phone, { 'Phone Number*': '+97455501111', 'WhatsApp*': '+97455502222', 'Email*': 'car@example.com' });
  },
  payload: {
    title: 'Corolla',
    description: 'One owner',
    price: '45000',
    makeId: 1,
    modelId: 104,
    trimId: 1042,
    yearId: 5,
    isBrandNew: null,
    milage: '60000',
    serviceHistoryId: 2,
    doorId: 3,
    seatsId: 4,
    colorId: 5,
    insideColorId: 4,
    seatTypeId: 2,
    fuelTypeId: 4,
    gearTypeId: 2,
    wheelDriveId: 3,
    cylinderId: 2,
    engineSize: '1.6',
    importedId: 2,
    carFeatures: [2, 5],
    insuranceTypeId: 2,
    underWarranty: true,
    warrantyExpireDate: '2028-03',
    isComputerChecked: true,
    locationId: 102,
    name: 'Noor Demo',
    contactMobile_1: '+97455501111',
    contactWhatsapp_1: '+97455502222',
    contactEmail: 'car@example.com',
  },
};

export const rentedVilla: CompleteAd = {
  title: 'Bright villa',
  subtitle: '7,500 QAR/Year',
  async write(phone) {
    await startForm(phone, 'Properties', 'Villa');
    await fill(phone, { 'Title*': 'Bright villa', 'Description*': 'Near the metro', 'Price*': '7,500' });
    await phone.press('Per Year');
    await choose(phone, { 'Rental Period*': 'Flexible', Deposit: 'One month' });
    await chooseAmount(phone, 'Commission', 'Percentage', { 'Share of the price': '2.5' });
    await choosePlace(phone, /West Bay/, { 'Street Number*': '340', 'Building Number*': '12' });
    await choose(phone, {
      'Real Estate Type*': 'Usufruct',
      'Furnishing*': 'Unfurnished',
      'Bedrooms*': '4',
      'Bathrooms*': '2',
    });
    await phone.press('Next');
    await choose(phone, {
      'Property Features': ['Gym', 'Sea view'],
      Kitchens: 'Closed',
      Parking: '3+',
      'Air Conditioning': 'Split',
      Kahramaa: 'Included',
      Internet: 'Excluded',
      'Free Months': '2 months',
    });
    await fill(phone, { 'Square Meters': '1,250.5' });
    await phone.press('Next');
    await addPhotos(phone, 5);
    await fill(phone, { 'Phone Number*': '+97455501111', 'WhatsApp*': '+97455502222', 'Email*': 'villa@example.com ' });
  },
  payload: {
    title: 'Bright villa',
    description: 'Near the metro',
    price: '7500',
    priceFrequencyId: 3,
    rentalPeriodId: 3,
    depositId: 2,
    commissionId: 3,
    commissionValue: '2.5',
    latitude: 25.3215,
    longitude: 51.5291,
    areaId: 102,
    zoneId: 61,
    cityId: 1,
    street: '340',
    building: '12',
    realEstateTypeId: 2,
    furnishingId: 3,
    bedroomId: 5,
    bathroomId: 2,
    features: [4, 2],
    kitchenId: 2,
    parkingId: 3,
    acTypeId: 2,
    hasKahramaa: true,
    hasInternet: false,
    freeMonthId: 3,
    squareMeters: '1250.5',
    contactMobile: '+97455501111',
    contactWhatsapp: '+97455502222',
    contactEmail: 'villa@example.com',
    categoryId: 1,
    propertyTypeId: 2,
    purposeId: 1,
    userId: 5001,
  },
  pageWording: { 'West Bay (Doha)': 'West Bay, Doha' },
};

/** A property company also selects an agent, and enters a reference number. */
export const houseAbroadOfAgency: CompleteAd = {
  title: 'House by the sea',
  subtitle: '950,000 QAR',
  async write(phone) {
    await startForm(phone, 'International Properties', 'House');
    await fill(phone, { 'Title*': 'House by the sea', 'Description*': 'Near the beach', 'Price*': '950000' });
    await chooseAmount(phone, 'Down Payment', 'Percentage', { 'Share of the price': '20' });
    await chooseAmount(phone, 'Commission', 'Cash', { Amount: '1,500' });
    await phone.press("This property is 'Off-plan");
    await choose(phone, { 'Country*': 'Turkey' });
    await phone.press('City*');
    await phone.press('Antalya');
    await phone.back();
    await choose(phone, { 'Real Estate Type*': 'Usufruct', 'Furnishing*': 'Unfurnished', 'Bedrooms*': '4' });
    await choose(phone, { 'Bathrooms*': '2' });
    await phone.press('Next');
    await fill(phone, { 'Reference Number': 'TR_17' });
    await phone.press('Next');
    await addPhotos(phone, 5);
    await choose(phone, { 'Agent*': 'Emma Clarke' });
  },
  payload: {
    title: 'House by the sea',
    description: 'Near the beach',
    price: '950000',
    downpaymentId: 3,
    downpaymentValue: '20',
    commissionId: 2,
    commissionValue: '1500',
    readyToMove: false,
    countryId: 2,
    cityId: 24,
    latitude: 36.8969,
    longitude: 30.7133,
    realEstateTypeId: 2,
    furnishingId: 3,
    bedroomId: 5,
    bathroomId: 2,
    referenceNumber: 'TR_17',
    contactMobile: '+97405550119',
    contactWhatsapp: '+97405550419',
    contactEmail: 'emma.clarke@example.com',
    categoryId: 5,
    propertyTypeId: 27,
    purposeId: 2,
    userId: 5020,
  },
};

export const classicCar: CompleteAd = {
  title: 'BMW for weekends',
  subtitle: '95,000 QAR',
  async write(phone) {
    await startForm(phone, 'Vehicles', 'Classic Cars');
    await fill(phone, { 'Title*': 'BMW for weekends', 'Description*': 'One owner', 'Price*': '95,000' });
    await choose(phone, {
      'Make*': 'BMW',
      'Model*': 'M4',
      Trim: 'Competition',
      'Year*': '2021',
      'Ad Type*': 'I look for',
    });
    await fill(phone, { 'Kilometers*': '15,000' });
    await phone.press('Next');
    await addPhotos(phone, 3);
    await choosePlace(phone, 'West Bay, Doha', { 'Street Number': '340', 'Building Number': '12B' });
    await fill(phone, { 'Phone Number*': '55501111', 'Email*': 'classic@example.com' });
  },
  payload: {
    ...formDefaults,
    subcategoryId: '103006',
    title: 'BMW for weekends',
    description: 'One owner',
    price: '95000',
    vehicle_make: '5',
    vehicle_model: '503',
    vehicle_trim: '5032',
    vehicle_year: '2021',
    kilometre: '15000',
    field_cl_type: 'wanted',
    location: '102',
    map_location_name: 'West Bay, Doha',
    zones: '61',
    street: '340',
    building: '12B',
    lat: '25.32174',
    longt: '51.5299',
    phone: '55501111',
    email: 'classic@example.com',
    ...describePictures('images[0]', 'images[1]', 'images[2]'),
  },
  pageWording: { 'I look for': 'Wanted' },
};

export const service: CompleteAd = {
  title: 'Painter',
  subtitle: 'Price on request',
  async write(phone) {
    await startForm(phone, 'Services', 'Renovation & Contracting');
    await fill(phone, { 'Title*': 'Painter', 'Description*': 'Walls and doors' });
    await phone.press('Price on Request');
    await fill(phone, { 'Price*': '300' });
    await phone.press('Per visit');
    await choosePlace(phone, 'West Bay, Doha');
    await choose(phone, { 'Ad Type*': 'I look for' });
    await phone.press('Next');
    await addPhotos(phone, 1);
    await fill(phone, { 'Phone Number*': '55501111', 'Email*': 'painter@example.com' });
  },
  payload: {
    ...formDefaults,
    subcategoryId: '103021',
    title: 'Painter',
    description: 'Walls and doors',
    price: '300',
    price_frequency: 'true',
    price_type: '3',
    field_cl_type: 'wanted',
    location: '102',
    map_location_name: 'West Bay, Doha',
    zones: '61',
    lat: '25.3215',
    longt: '51.5291',
    phone: '55501111',
    email: 'painter@example.com',
    is_drupal8: '1',
    ...describePictures('images[0]'),
  },
  pageWording: { 'I look for': 'Wanted', 'Price on Request': 'Price on request' },
};

const JOB_DESCRIPTION = `Keeps the books${' and the calendar'.repeat(10)}.`;

export const job: CompleteAd = {
  title: 'Book keeper',
  subtitle: 'Part time',
  async write(phone) {
    await startForm(phone, 'Jobs', 'Accounting & Finance');
    await fill(phone, { 'Job Title*': 'Book keeper', 'Job Description*': JOB_DESCRIPTION });
    await fill(phone, { 'Desired Skills & Experience*': 'Numbers' });
    await choose(phone, {
      'Job Position*': 'Auditor',
      'Employment Type*': 'Part time',
      'Job Level*': 'Senior',
      'Gender*': 'Female',
      'Languages*': ['English', 'French'],
      'Years of Experience*': '1 to 3 years',
      'Salary Range*': 'Up to QAR 3,000',
      'Applicant Location*': 'Anywhere',
    });
    await phone.press('Next');
    await fill(phone, { 'Employer Name*': 'Sidra Books', 'Employer Website': 'https://sidra.example' });
    // Only companies need a logo.
    await choose(phone, { 'Employer Type*': 'Private person' });
    for (const _ of ['logo', 'contacts']) await phone.press('Next');
    await phone.sees('How to Apply');
    await phone.press('Step 2 of 4');
    await choose(phone, {
      'Employer Type*': 'Recruitment agency',
      'Employer Size': 'More than 50',
      'Employer Industry': 'Banking',
    });
    await choosePlace(phone, 'West Bay, Doha', {}, 'Employer Location');
    for (const _ of ['logo', 'contacts']) await phone.press('Next');
    await phone.sees(/^You need to upload at least 1 image/);
    await addPhotos(phone, 1);
    await fill(phone, { 'Application Link': 'https://sidra.example/jobs', 'Email Address': 'jobs@sidra.example' });
  },
  payload: {
    ...formDefaults,
    subcategoryId: '115636',
    job_role: '115636',
    title: 'Book keeper',
    body: JOB_DESCRIPTION,
    desired_skills: 'Numbers',
    job_role_position: '1156363',
    employment_type: '2',
    job_level: '3',
    gender: 'Female',
    'languages[0]': '2',
    'languages[1]': '4',
    year_of_experience: '2',
    salary_range: '1',
    applicant_location: '2',
    company_type: '114471',
    company_name: 'Sidra Books',
    company_url: 'https://sidra.example',
    company_size: '3',
    company_industry: '116001',
    employer_location_tid: '102',
    employer_location: 'West Bay, Doha',
    lat: '25.3215',
    longt: '51.5291',
    application_url: 'https://sidra.example/jobs',
    phone: '+97405550100',
    email_address: 'jobs@sidra.example',
    ...describePictures('company_logo'),
  },
};

const PROFILE = `I keep the books${' and the calendar'.repeat(12)}.`;

export const jobSeeker: CompleteAd = {
  title: 'Financial analyst',
  subtitle: 'Full time, Part time',
  async write(phone) {
    await startForm(phone, 'Job Seekers', 'Accounting & Finance');
    await fill(phone, { 'Job Title*': 'Financial analyst', 'Profile*': PROFILE });
    await choose(phone, {
      'Position*': 'Financial Analyst',
      'Jobseeker Location*': 'Al Sadd, Doha',
      'Employment Type*': ['Full time', 'Part time'],
      'Job Level*': 'Senior',
      'Years of Experience*': '1 to 3 years',
    });
    await phone.press('Next');
    await choose(phone, { 'Gender*': 'Female', 'Nationality*': 'Afghan', 'Languages*': ['Arabic', 'Hindi'] });
    pickPdf(phone);
    await phone.scrollTo(/^Upload CV/);
    await phone.press(/^Upload CV/);
    await phone.press('Next');
    await addPhotos(phone, 1);
    await fill(phone, { 'Phone Number*': '55501111', 'Email*': 'analyst@example.com' });
  },
  payload: {
    ...formDefaults,
    subcategoryId: '115636',
    job_category: '115636',
    title: 'Financial analyst',
    body: PROFILE,
    job_position: '1156362',
    location: '103',
    map_location_name: 'Al Sadd, Doha',
    'employment_type[0]': '1',
    'employment_type[1]': '2',
    job_level: '3',
    years_of_experience: '2',
    gender: 'Female',
    nationality: '14',
    'language[0]': '1',
    'language[1]': '3',
    phone: '55501111',
    email: 'analyst@example.com',
    ...describePictures('photo'),
    'cv[fid]': '2',
  },
};
