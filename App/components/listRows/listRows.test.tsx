import { configureStore } from '@reduxjs/toolkit';
import { fireEvent, render, screen, userEvent, within } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { withAppProviders } from '@/components/testing/withAppProviders';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { ICON_TYPES } from '@/config/CommonEnums';
import { CategoryActions } from '@/store/categories/slice';
import { RootReducers } from '@/store/RootReducers';
import { SearchItemsActions } from '@/store/search/slice';
import { SettingCardView } from './SettingCardView';
import { SubCategoryList } from './SubCategoryList';

const makeStore = () =>
  configureStore({ reducer: RootReducers, middleware: (defaults) => defaults({ immutableCheck: false }) });
let store: ReturnType<typeof makeStore>;
beforeEach(() => {
  store = makeStore();
});
const renderWithStore = (ui: ReactElement) => render(<Provider store={store}>{withAppProviders(ui)}</Provider>);

const onNavigate = jest.fn();
const navigate =
  (...row: unknown[]) =>
  () =>
    onNavigate(...row);
beforeEach(() => onNavigate.mockClear());

const { Jobs, JobSeeker, Properties, Items } = CATEGORIES_IDS;
const subCategories = [
  { subCategoryId: 12, subCategoryName: 'Villas', translation: { en: 'Villas & houses' }, count: 1234, children: true },
  { subCategoryId: 15, subCategoryName: 'Flats', translation: { en: '' }, count: 0 },
  { subCategoryId: 9, subCategoryName: 'Land' },
];
const getRowTexts = () =>
  screen.queryAllByRole('button').map((row) =>
    within(row)
      .getAllByText(/./)
      .map(({ children }) => children.join(''))
      .join(' '),
  );

const [villas, flats, land] = ['Villas & houses', 'Flats', 'Land'];
test.each([
  ['shows counts while browsing', { categoryId: Items }, [`${villas} 1,234`, `${flats} 0`, `${land} 0`]],
  ['starts with "All Jobs"', { categoryId: Jobs }, ['All Jobs', `${villas} 1,234`, `${flats} 0`, `${land} 0`]],
  [
    'starts with "All Jobseekers"',
    { categoryId: JobSeeker },
    ['All Jobseekers', `${villas} 1,234`, `${flats} 0`, `${land} 0`],
  ],
  ['has neither counts nor "All Jobs" while posting', { categoryId: Jobs, showCount: false }, [villas, flats, land]],
  [
    'leaves out the current categories while posting',
    { categoryId: 15, subCategoryArray: [3, 9], showCount: false },
    [villas],
  ],
  ['does not match a number ID with a text ID', { subCategoryArray: ['9'], showCount: false }, [villas, flats, land]],
  [
    'shows all categories while posting a property',
    { categoryId: Properties, showCount: false },
    [villas, flats, land],
  ],
  ['waits for the featured ads', { featuredFetching: true }, []],
  [
    'does not wait for hidden featured ads',
    { featuredFetching: true, hideTopRow: true, showCount: false },
    [villas, flats, land],
  ],
])('the list of sub-categories %s', (_, props, expectedRows) => {
  renderWithStore(<SubCategoryList subCategories={subCategories} navigate={navigate} {...props} />);
  expect(getRowTexts()).toEqual(expectedRows);
});

test('an empty list shows a skeleton while it loads, and then a message', () => {
  renderWithStore(<SubCategoryList categoryId={Jobs} fetching />);
  expect(screen.getByRole('progressbar')).toBeTruthy();
  renderWithStore(<SubCategoryList categoryId={Jobs} />);
  expect(screen.getByText('No data found.')).toBeTruthy();
  expect(getRowTexts()).toEqual([]);
});

test('"All Jobs" clears the results of the previous search', async () => {
  store.dispatch(SearchItemsActions.searchItemsSuccess([], 3, false, 40));
  const getResultsPage = jest.fn(() => store.getState().searchItems.page);
  renderWithStore(
    <SubCategoryList
      categoryId={Jobs}
      subCategories={subCategories}
      navigate={(...row) =>
        () =>
          onNavigate(getResultsPage(), ...row)
        }
    />,
  );
  const user = userEvent.setup();
  await user.press(screen.getByText('All Jobs'));
  expect(onNavigate).toHaveBeenLastCalledWith(0, 0, '', false);
  await user.press(screen.getByText(villas));
  expect(onNavigate).toHaveBeenLastCalledWith(0, 12, villas, true);
});

test('only one sub-category of the accordion is open, at first the one marked as expanded', async () => {
  const user = userEvent.setup();
  const node = { id: 12, name: 'Villas', state: 'expanded', children: 0 };
  store.dispatch(CategoryActions.getCategorySuccess([{ id: Properties, name: 'Homes', subCategories: [node] }]));
  const expandableSubCategories = subCategories.map((subCategory) => ({
    ...subCategory,
    subcategoriesArray: [{ id: subCategory.subCategoryId + 28, name: `In ${subCategory.subCategoryName}` }],
  }));
  renderWithStore(
    <SubCategoryList
      categoryId={Properties}
      subCategories={expandableSubCategories}
      showCount={false}
      navigate={navigate}
    />,
  );
  await user.press(screen.getByText('In Villas'));
  expect(onNavigate).toHaveBeenLastCalledWith([12, 40], [villas, 'In Villas'], false);
  await user.press(screen.getByText(flats));
  expect(screen.queryByText('In Villas')).toBeNull();
  expect(screen.getByText('In Flats')).toBeTruthy();
  await user.press(screen.getByText(flats));
  expect(screen.queryByText('In Flats')).toBeNull();
});

test('a settings row ends with a switch, a text or an icon', async () => {
  const user = userEvent.setup();
  const [onToggle, onRowPress] = [jest.fn(), jest.fn()];
  const rightIcon = { iconType: ICON_TYPES.Custom };
  const toggle = { check: false, onChange: onToggle };
  const row = (props: object) =>
    withAppProviders(<SettingCardView title="Language" action={onRowPress} badgeCount="3" {...props} />);
  render(row({ toggle, rightText: 'English' }));
  expect(screen.queryByText('English')).toBeNull();
  fireEvent(screen.getByRole('switch', { name: 'Language' }), 'valueChange', true);
  expect(onToggle).toHaveBeenCalledWith(true);
  expect(onRowPress).not.toHaveBeenCalled();

  screen.rerender(row({ rightText: 'English', rightIcon }));
  expect(screen.queryByText('3')).toBeNull();
  await user.press(screen.getByRole('button', { name: /Language/ }));
  expect(onRowPress).toHaveBeenCalledTimes(1);
  screen.rerender(row({ rightIcon }));
  expect(screen.getByText('3')).toBeTruthy();
  screen.rerender(row({}));
  expect(screen.queryByText('3')).toBeNull();
});
