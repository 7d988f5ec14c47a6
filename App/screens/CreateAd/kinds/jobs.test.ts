import { expect, test } from 'vitest';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { getAdIdAndCategory } from '@/forms/ads/adIdAndCategory';
import { employerFields, jobApplicationFields, jobFields } from '@/forms/ads/jobForms';
import { FormModel } from '@/forms/FormModel';
import { getSelectedOptions } from '@/forms/formSpec';
import { setInitialValues } from '@/forms/initialValues';
import { toAdPageModel } from '@/screens/Detail/pageModels/toAdPageModel';
import type { MainSiteAd } from '@/services/records/mainSiteAds';
import { createFormToJobConverter, getJobInitialValues } from './jobs';

function open(ad: MainSiteAd) {
  const form = new FormModel(
    [...jobFields, ...employerFields],
    { path: [], isEditing: true, lockedFields: [] },
    () => undefined,
  );
  setInitialValues(form, getJobInitialValues(ad));
  return form.state.values;
}

test("an employer's location keeps its name if it is no longer an option", () => {
  const ad = { location: 'Inside the country', employer_location: 'Al Sadd', employer_location_id: 7 };
  expect(getSelectedOptions(open(ad).employer_location_tid)).toMatchObject([{ id: 7, value: 'Al Sadd' }]);
});

test('the id 0 in a job means that no option is selected', () => {
  const { employer_location_tid, company_size } = open({ employer_location_id: 0, employer_size_id: [0] });
  expect([employer_location_tid, company_size]).toEqual([undefined, undefined]);
});

test('each selected option has its own name before the option lists have loaded', () => {
  const { languages, applicant_location } = open({
    language_id: [1, 2],
    language: 'Arabic, English',
    location_id: 3,
    location: 'Al Sadd, Doha',
  });
  expect(getSelectedOptions(languages).map(({ value }) => value)).toEqual(['Arabic', 'English']);
  expect(getSelectedOptions(applicant_location).map(({ value }) => value)).toEqual(['Al Sadd, Doha']);
});

test('the form contains the changes that still await approval', () => {
  const ad = getAdIdAndCategory({ editId: 1, categoryId: CATEGORIES_IDS.Jobs });
  const editedAd = { title: 'Driver', latest_revision: { title: 'Bus driver' } };
  const { values } = createFormToJobConverter({ ad, user: null, priceTypes: [] }, editedAd);
  expect(values?.title).toBe('Bus driver');
});

test('the preview of a new job has a button for each way to apply', () => {
  const ad = getAdIdAndCategory({ categoryId: CATEGORIES_IDS.Jobs });
  const form = new FormModel(jobApplicationFields, { path: [], isEditing: false, lockedFields: [] }, () => undefined);
  form.change('application_url', 'https://books.qa/apply');
  form.change('email', 'jobs@books.qa');
  const preview = createFormToJobConverter({ ad, user: null, priceTypes: [] }).toPreview(form);
  const viewer = { uid: '1', isOwner: false, isPreview: true, mayReadCVs: false };
  expect(toAdPageModel(preview, viewer).contacts).toEqual([
    { medium: 'email', targets: ['jobs@books.qa'] },
    { medium: 'apply', targets: [expect.any(String)] },
  ]);
});
