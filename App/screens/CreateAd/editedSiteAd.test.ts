import { expect, test } from 'vitest';
import { employerFields } from '@/components/adForms/jobForms';
import { entriesOf, type FormState } from '@/components/formPages/formSpec';
import { jobValue, sitePlace } from './editedSiteAd';

const form: FormState = { path: [], isEditing: true, locked: [], values: {} };
const fieldOf = (name: string) => {
  const field = employerFields.find(({ props }) => props.name === name);
  if (!field) throw new Error(name);
  return field;
};

test("an employer's place that is offered no more keeps its own name", () => {
  const ad = { location: 'Inside the country', employer_location: 'Al Sadd', employer_location_id: 7 };
  const filled = sitePlace(fieldOf('employer_location_tid'), form, ad, 'employer_location_id', 'employer_map_location');
  expect(entriesOf(filled.employer_location_tid)).toMatchObject([{ id: 7, value: 'Al Sadd' }]);
});

test('what a job leaves open is no choice', () => {
  const ad = { employer_location_id: 0, employer_size_id: 0 };
  expect(sitePlace(fieldOf('employer_location_tid'), form, ad, 'employer_location_id', '')).toEqual({});
  expect(jobValue(fieldOf('company_size'), form, ad)).toBeUndefined();
});
