import { expect, it } from 'vitest';
import { CATEGORIES_IDS, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import { makeBackend } from '../dev/backend/backend';
import { control, sentTo } from './control';
import { Services } from './services';
import { startSignedIn } from './signedIn';
import { addPhotos, choose, choosePlace, fill, photos, startForm } from './writeAd';

it('a car is posted page by page, and appears among my ads', async () => {
  const backend = makeBackend();
  const phone = await startSignedIn({ backend });
  await startForm(phone, 'Vehicles', 'Cars');
  await phone.press('Next');
  const texts = phone.texts();
  expect(texts.slice(0, texts.indexOf('Year*'))).toEqual([
    'Vehicles',
    'Clear All',
    'Cars',
    'Type*',
    'Cars',
    'Title*',
    '0 / 80',
    'Please enter a title.',
    'Description*',
    '0 / 5000',
    'Please enter a description.',
    'Price*',
    'QAR',
    'Please enter a price.',
    'About Vehicle',
    'Make*',
    "Please select the vehicle's make.",
    'Model*',
    "Please select the vehicle's model.",
    'Trim*',
    "Please select the vehicle's trim.",
  ]);
  await phone.press(/^Model/);
  await phone.sees('Please choose Make');
  await fill(phone, { 'Title*': 'Corolla 2020', 'Description*': 'One owner\nNo accidents', 'Price*': '٤٥٠٠٠' });
  await choose(phone, { 'Make*': 'Toyota', 'Model*': 'Corolla', 'Trim*': 'GLI', 'Year*': '2020' });
  await fill(phone, { 'Mileage*': '60000' });
  await phone.press('Next');
  // The page scrolls to the first invalid field.
  await phone.press('Next');
  await phone.sees('Insurance Type*');
  const announcedSteps = phone.services.announced.filter((text) => text.startsWith('Step'));
  expect(announcedSteps).toEqual(['Step 1 of 4', 'Step 2 of 4']);
  await choose(phone, { 'Fuel Type': 'Hybrid', 'Insurance Type*': 'Third party' });
  await fill(phone, { 'Engine Size': '١٫٨' });
  await phone.scrollTo('Car Features');
  await phone.press('Car Features');
  for (const feature of ['Rear camera', 'Sunroof', 'Cruise control', 'Sunroof']) await phone.press(feature);
  expect(phone.checked()).toEqual(['Rear camera', 'Cruise control']);
  await phone.press('Done');
  await phone.sees('Rear camera, Cruise control');
  await phone.press('Under Warranty');
  await choose(phone, { 'Month*': 'March', 'Year*': '2027' });
  await phone.scrollTo('Computer Check Report');
  await phone.press('Computer Check Report');
  await phone.press('Next');
  await phone.sees(/^Report Files are required/);
  phone.services.picks = ['brakes.pdf', 'engine.pdf', 'tyres.pdf'].map(
    (name) => new File([new Uint8Array(100)], name, { type: 'application/pdf' }),
  );
  phone.services.picks.push(new File([new Uint8Array(11_000_000)], 'film.pdf', { type: 'application/pdf' }));
  await phone.press('Browse');
  await phone.sees('Files discarded, maximum file size is 10MB');
  await phone.scrollTo('engine.pdf');
  await phone.press('Remove: engine.pdf');
  await phone.press('Next');

  await phone.press('Next');
  await phone.sees('You need to upload at least 4 images');
  phone.services.picks = photos(5);
  await phone.press('Gallery');
  await phone.sees('5 Selected');
  // The pictures stay in the form if the user leaves the editor without "Done".
  await phone.back();
  await phone.press('Picture');
  await phone.press('Set as Cover Photo');
  await phone.press('Remove Picture');
  await phone.press('Next');

  // The seller can enter other contact details than those of the account.
  await phone.press('Clear All');
  await phone.press('Publish Ad');
  expect(phone.texts()).toEqual([
    'Vehicles',
    'Cars',
    'Clear All',
    'Location*',
    'Please select Location.',
    'Contact Information',
    'Noor Demo',
    'User Name*',
    '+974',
    'Phone Number*',
    'Invalid Phone number',
    'WhatsApp*',
    'Please enter your WhatsApp number',
    'Email*',
    'Please enter valid email.',
    'Preview Ad',
    'Publish Ad',
  ]);
  await choose(phone, { 'Location*': 'West Bay, Doha' });
  await fill(phone, { 'Phone Number*': '+97455509999', 'Email*': 'cars@example.com' });
  // A number copied from the phone's contacts contains invisible characters.
  await fill(phone, { 'WhatsApp*': '\u202a+974 5550-1234\u202c' });
  await phone.press('Preview Ad');
  await phone.sees('Toyota Corolla GLI 2020');
  await phone.back();
  await phone.press('Publish Ad');
  await phone.sees('Toyota Corolla GLI 2020');
  const [payload] = await control(backend).sent(/vehicles-api\/vehicles$/);
  expect(payload).toMatchObject({
    title: 'Corolla 2020',
    description: 'One owner\nNo accidents',
    price: '45000',
    makeId: 1,
    modelId: 104,
    trimId: 1042,
    yearId: 5,
    milage: '60000',
    fuelTypeId: 3,
    gearTypeId: 1,
    engineSize: '1.8',
    importedId: 1,
    carFeatures: [2, 3],
    insuranceTypeId: 2,
    underWarranty: true,
    warrantyExpireDate: '2027-03',
    isComputerChecked: true,
    reports: [{ label: 'brakes.pdf' }, { label: 'tyres.pdf' }],
    locationId: 102,
    name: 'Noor Demo',
    contactMobile_1: '+97455509999',
    contactWhatsapp_1: '+97455501234',
    contactEmail: 'cars@example.com',
  });
  const pictureNames = payload.images.map(({ label }: { label: string }) => label);
  expect(pictureNames).toEqual(['2', '3', '4', '5'].map((number) => `${number}-picture.jpg`));
  // Pictures and reports are different types of files.
  const uploads = await control(backend).asked('/generateSignedURL');
  expect(uploads.map(({ fileType, path }) => [fileType, path?.length])).toEqual([
    ['1', 4],
    ['2', 2],
  ]);
});

it('a job seeker needs a CV, but no photo', async () => {
  const backend = makeBackend();
  const phone = await startSignedIn({ backend });
  await startForm(phone, 'Job Seekers', 'Accounting & Finance');
  // No error appears while the user is typing the text.
  const minLengthError = 'Characters must be greater than 200';
  await fill(phone, { 'Job Title*': 'Book keeper', 'Profile*': 'I keep the books.' });
  expect(phone.texts()).not.toContain(minLengthError);
  await phone.press('Next');
  await phone.sees(minLengthError);
  expect(phone.texts()).toEqual([
    'Job Seekers',
    'Clear All',
    'Accounting & Finance',
    'Job Category*',
    'Accounting & Finance',
    'Book keeper',
    'Job Title*',
    '11 / 40 Max',
    'I keep the books.',
    'Profile*',
    '17 / 200 Min',
    minLengthError,
    'Position*',
    'Please select the position.',
    'Jobseeker Location*',
    'Please select Location.',
    'Employment Type*',
    'Please select the employment type.',
    'Job Level*',
    'Please select the job level.',
    'Years of Experience*',
    'Please select your years of experience.',
    'Next',
  ]);
  await phone.type('I keep the books.', 'I keep the books. '.repeat(12));
  expect(phone.texts()).not.toContain(minLengthError);
  await choose(phone, {
    'Position*': 'Auditor',
    'Jobseeker Location*': 'Al Sadd, Doha',
    'Employment Type*': 'Full time',
    'Job Level*': 'Senior',
    'Years of Experience*': '1 to 3 years',
  });
  await phone.press('Next');
  await choose(phone, { 'Gender*': 'Female', 'Nationality*': 'Egyptian', 'Languages*': 'English' });
  await phone.press('Next');
  phone.services.picks = [new File([new Uint8Array(100)], 'me.pdf', { type: 'application/pdf' })];
  await phone.scrollTo(/^Upload CV/);
  await phone.press(/^Upload CV/);
  await phone.press('Next');
  await phone.press('Next');
  // The form can't be left while the ad is being published.
  phone.services.late['create-jobseeker'] = 3000;
  await phone.press('Publish Ad', 100);
  await phone.back();
  await phone.sees('Please wait, your ad is being published');
  await phone.press('No');
  await phone.sees('See all Properties');
  await phone.scrollTo('Book keeper');
  expect(await sentTo(backend, '/create-jobseeker')).toMatchObject({
    title: 'Book keeper',
    body: 'I keep the books. '.repeat(12).trim(),
    subcategoryId: '115636',
    job_position: '1156363',
    location: '103',
    map_location_name: 'Al Sadd, Doha',
    'employment_type[0]': '1',
    job_level: '3',
    years_of_experience: '2',
    gender: 'Female',
    nationality: '2',
    'language[0]': '2',
    name: 'Noor Demo',
    phone: '+97405550100',
    email: 'demo@example.com',
    'cv[fid]': '1',
  });
});

it('a property abroad is posted with its city and its down payment', async () => {
  const backend = makeBackend();
  const phone = await startSignedIn({ backend });
  await startForm(phone, 'International Properties', 'Apartment');
  await fill(phone, { 'Title*': 'Flat by the Bosphorus', 'Description*': 'Two balconies', 'Price*': '900000' });
  await phone.scrollTo('Down Payment');
  await phone.press('Down Payment');
  await phone.press('Percentage');
  expect(phone.texts()).not.toContain('Required Field');
  await phone.type('Share of the price', '2000');
  await phone.press('Done');
  await phone.sees('Value should not be greater than 1,000');
  await phone.type('Share of the price', '20');
  await phone.press('Done');
  await phone.press("This property is 'Off-plan");
  await choose(phone, { 'Country*': 'Turkey' });
  await phone.scrollTo('City*');
  await phone.press('City*');
  await phone.press('Istanbul');
  await phone.back();
  // The selected city can be changed.
  await phone.press('City*');
  await phone.press('Edit Location');
  await phone.press('City*');
  await phone.press('Bodrum');
  await phone.press('Done');
  await phone.back();
  await choose(phone, { 'Real Estate Type*': 'Usufruct', 'Furnishing*': 'Unfurnished', 'Bedrooms*': '2' });
  await choose(phone, { 'Bathrooms*': '1' });
  await phone.press('Next');
  await choose(phone, { Kitchens: 'Closed', Parking: '2' });
  // Selecting the same option again clears the field.
  await choose(phone, { Parking: '2' });
  await fill(phone, { 'Square Meters': '1,110.5' });
  await phone.press('Next');
  await addPhotos(phone, 5);
  await phone.press('Publish Ad');
  await phone.press('No');
  await phone.sees('See all Properties');
  const { asked, sent } = control(backend);
  expect(await asked('/generateSignedURL')).toMatchObject([{ fileType: '1' }]);
  const [payload] = await sent(/properties-api\/properties$/);
  expect(payload).toEqual({
    title: 'Flat by the Bosphorus',
    description: 'Two balconies',
    price: '900000',
    downpaymentId: 3,
    downpaymentValue: '20',
    readyToMove: false,
    countryId: 2,
    cityId: 23,
    latitude: 37.0344,
    longitude: 27.4305,
    realEstateTypeId: 2,
    furnishingId: 3,
    bedroomId: 3,
    bathroomId: 1,
    kitchenId: 2,
    squareMeters: '1110.5',
    contactMobile: '+97405550100',
    contactWhatsapp: '+97405550100',
    contactEmail: 'demo@example.com',
    userId: 5001,
    images: [1, 2, 3, 4, 5].map((sortOrder) => expect.objectContaining({ sortOrder })),
    categoryId: 5,
    propertyTypeId: 25,
    purposeId: 2,
  });
});

it('leaving a form asks whether to save it as a draft', async () => {
  const backend = makeBackend();
  const services = Services.withFirebase();
  const phone = await startSignedIn({ backend, services });
  const open = async () => {
    await startForm(phone, 'Items', 'Living Room');
    await fill(phone, { 'Title*': 'Green sofa' });
  };
  await open();
  await phone.back();
  await phone.sees('Are you sure you want to exit?');
  await phone.press('Close');
  await phone.sees('Green sofa');
  await phone.back();
  await phone.press('Discard Changes');
  await phone.sees('Bedroom');
  expect(services.events).toContainEqual(
    expect.objectContaining({
      name: 'ad_cancelled',
      userId: '1001',
      categoryId: '100566',
      categoryName: 'Items',
      subCategoryId: '103161',
      subCategoryName: 'Living Room',
    }),
  );
  await phone.back();
  await phone.back();
  await open();
  await choosePlace(phone, 'West Bay, Doha', { 'Street Number': '340', 'Building Number': '12' });
  // The map opens again with the address.
  await phone.press('Location*');
  await phone.sees('340');
  await phone.back();
  await phone.back();
  await phone.press('Save as Draft');
  await phone.sees('Your draft is saved!');
  expect(await sentTo(backend, '/create-ad')).toMatchObject({
    title: 'Green sofa',
    is_draft: '1',
    subcategoryId: '103161',
    field_cl_type: 'advert',
    location: '102',
    map_location_name: 'West Bay, Doha',
    lat: '25.32174',
    longt: '51.5299',
    zones: '61',
    street: '340',
    building: '12',
  });
  await phone.scrollTo('See all Others');
  await phone.press('See all Others');
  await phone.press('Green sofa');
  await phone.press('More options');
  await phone.press('Delete');
  await phone.sees('Do you really want to delete this draft?');
  await phone.press('Delete');
  await phone.sees('My Others');
  expect(phone.texts()).not.toContain('Green sofa');
});

it('jumping to a later page of the form validates the pages before it', async () => {
  const phone = await startSignedIn();
  await startForm(phone, 'Mobile Phones & Tablets', 'Mobile Phones');
  await fill(phone, { 'Title*': 'iPhone', 'Description*': 'As new', 'Price*': '2500' });
  await choosePlace(phone, 'West Bay, Doha');
  await choose(phone, { 'Make*': 'Apple' });
  await phone.press('Next');
  // If the user picks too many pictures, the form takes as many as allowed.
  phone.services.answers.CAMERA = 'blocked';
  await phone.press('Camera');
  await phone.sees('Camera permission is required to capture images');
  await phone.press('Cancel');
  phone.services.answers.CAMERA = 'granted';
  phone.services.picks = photos(1);
  await phone.press('Camera');
  await phone.sees('1 Selected');
  await phone.press('Done');
  phone.services.picks = photos(20);
  await phone.press('Gallery');
  await phone.sees('20 Selected');
  await phone.press('Done');
  await phone.press('Next');
  await phone.press('Step 1 of 3');
  await phone.type('2,500', '');
  await phone.press('Step 2 of 3');
  await phone.sees('Please enter a price.');
  await phone.type('Price*', '2400');
  await phone.press('Step 3 of 3');
  await phone.press('Publish Ad');
  await phone.press('No');
  await phone.sees('See all Properties');
  await phone.scrollTo('2,400 QAR');
});

it('changing the type changes the form but keeps the title, and needs a selection on each level', async () => {
  const phone = await startSignedIn();
  await startForm(phone, 'Properties', 'Apartment');
  await fill(phone, { 'Title*': 'Bright flat' });
  await choose(phone, { 'Rental Period*': 'One year', 'Type 1*': 'Sale' });
  await phone.press('Next');
  await phone.sees('Please choose a Type');
  expect(phone.texts().join(' | ')).toContain('Type 1* | Sale | Type 2* | Please choose a Type | Bright flat');
  await phone.press('Type 1*');
  expect(phone.texts()).toEqual(['Properties', 'Done', 'Search', 'Rent', 'Sale']);
  await phone.press('Done');
  await choose(phone, { 'Type 2*': 'Villa' });
  await phone.sees('Down Payment');
  expect(phone.texts().join(' | ')).toContain('Type 1* | Sale | Type 2* | Villa | Bright flat');
  // "Done" without another selection leaves the form as it is.
  await phone.scrollTo('Type 2*');
  await phone.press('Type 2*');
  await phone.press('Done');
  await phone.sees('Down Payment');
  expect(phone.texts()).toContain('Bright flat');
  expect(phone.texts()).not.toContain('Rental Period*');
  await choose(phone, { 'Type 1*': 'Rent', 'Type 2*': 'Apartment' });
  await phone.sees('Rental Period*');
});

it.each(['', 'Hardly used'])(
  'the type of a vehicle can be changed to any other one, with the title "%s"',
  async (title) => {
    const phone = await startSignedIn();
    await startForm(phone, 'Vehicles', 'Motorcycles');
    await fill(phone, { 'Title*': title });
    for (const type of ['Cars', 'Number Plates', 'Motorcycles']) {
      await choose(phone, { 'Type*': type });
      await phone.sees('Description*');
      expect(phone.texts().includes('Hardly used')).toBe(title !== '');
    }
  },
);

it('an unverified user is asked to verify the account before posting', async () => {
  const backend = makeBackend();
  const phone = await startSignedIn({ backend, username: 'unverified' });
  await phone.sees('Vehicles');
  await phone.press('Create Ad');
  await phone.press('Items');
  await phone.press('Living Room');
  await phone.sees('Please verify your account before you post an ad.');
  await phone.press('Verify');
  await phone.sees('Resend OTP in 59s');
  await phone.sees(/^\+9740555\d{4}$/);
  expect(await sentTo(backend, '/resend-sms-verification')).toEqual({ user_id: expect.stringMatching(/^1\d{3}$/) });
});

it('a list that failed to load is requested again when it is opened', async () => {
  const backend = makeBackend();
  const failOnce = (match: string) =>
    control(backend).fault({ match, status: 500, body: { message: 'Out of order' }, times: 1 });
  await failOnce('GET /vehicles-api/filters');
  const phone = await startSignedIn({ backend });
  await startForm(phone, 'Vehicles', 'Cars');
  await phone.press('Make*');
  await phone.press('Toyota');
  await failOnce('GET /vehicles-api/filters/vehicle-models');
  await phone.press('Done');
  await phone.sees('Out of order');
  await phone.press('Model*');
  await phone.press('Corolla');
});

it.each([
  ['Make*', {}, {}],
  ['Model', { makes: { 7273: [{ id: 1, name: 'Apple' }] } }, { 'Make*': 'Apple' }],
])('a list that is missing in the response is empty: %s', async (row, lists, previousSelections) => {
  const backend = makeBackend();
  const body = { options: { 7271: lists } };
  await control(backend).fault({ match: 'GET /site/api/v4/categories-v2', status: 200, body });
  const phone = await startSignedIn({ backend });
  await startForm(phone, 'Mobile Phones & Tablets', 'Tablets');
  await choose(phone, previousSelections);
  await phone.press(row);
  await phone.sees('There are no items in the list');
  await fill(phone, { 'Title*': 'Tablet' });
});

it('a search for another make does not change the models in the form', async () => {
  const phone = await startSignedIn();
  await startForm(phone, 'Vehicles', 'Cars');
  await choose(phone, { 'Make*': 'Toyota' });
  const searchValues = { im_cl_category: CATEGORIES_IDS.Vehicles, cl_category: [SUB_CATEGORIES_IDS.Cars] };
  const search = { screen: 'SearchScreen', params: { searchValues, openKeyboard: false } };
  await phone.onBench(({ navigate }, params) => navigate('SearchStack', params), search);
  await phone.press('Filter');
  await choose(phone, { Make: 'Nissan' });
  await phone.press('Apply');
  await phone.sees(/Results [1-9]/);
  await phone.back();
  await phone.sees('Toyota');
  await choose(phone, { 'Model*': 'Corolla' });
});

it('a list that cannot load offline shows an error, and loads when the network is back', async () => {
  const phone = await startSignedIn();
  await startForm(phone, 'Vehicles', 'Cars');
  phone.connect(false);
  await choose(phone, { 'Make*': 'Toyota' });
  await phone.press('Model*');
  await phone.sees('Network Error. No internet connection.');
  phone.connect(true);
  await phone.press('Model*');
  await phone.press('Corolla');
});

it('the categories for a new ad are available right after the start, or can be loaded again', async () => {
  const backend = makeBackend();
  let phone = await startSignedIn({ backend });
  await phone.sees('Vehicles');
  await phone.press('Create Ad');
  await phone.sees('Choose Type');
  expect(phone.texts()).not.toContain('No data found.');
  await phone.sees('Services');

  await control(backend).fault({ match: 'GET /shared/category-count', status: 500, body: { message: 'Closed' } });
  phone = await startSignedIn({ backend });
  await phone.sees('My Ads');
  await phone.press('Create Ad');
  await phone.sees('Closed');
  await control(backend).mend();
  await phone.press('Try again');
  await phone.sees('Services');
});

it('a draft opens with its selected options', async () => {
  const phone = await startSignedIn();
  await startForm(phone, 'Job Seekers', 'Accounting & Finance');
  await fill(phone, { 'Job Title*': 'Book keeper' });
  const selections = { 'Jobseeker Location*': 'Al Sadd, Doha', 'Job Level*': 'Senior' };
  await choose(phone, selections);
  await phone.back();
  await phone.press('Save as Draft');
  await phone.sees('Your draft is saved!');
  await phone.scrollTo('See all Others');
  await phone.press('See all Others');
  await phone.sees('Book keeper');
  await phone.press('More options');
  await phone.press('Edit');
  await phone.sees('Next');
  expect(phone.texts()).toEqual(expect.arrayContaining(Object.values(selections)));
});
