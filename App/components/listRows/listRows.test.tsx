import { configureStore } from '@reduxjs/toolkit';
import { fireEvent, render, screen, userEvent, within } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { inKit } from '@/components/testing/inKit';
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
const draw = (ui: ReactElement) => render(<Provider store={store}>{inKit(ui)}</Provider>);

const opened = jest.fn();
const navigate =
  (...row: unknown[]) =>
  () =>
    opened(...row);
beforeEach(() => opened.mockClear());

const { Jobs, JobSeeker, Properties, Items } = CATEGORIES_IDS;
const subCategories = [
  { subCategoryId: 12, subCategoryName: 'Villas', translation: { en: 'Villas & houses' }, count: 1234, children: true },
  { subCategoryId: 15, subCategoryName: 'Flats', translation: { en: '' }, count: 0 },
  { subCategoryId: 9, subCategoryName: 'Land' },
];
const rows = () =>
  screen.queryAllByRole('button').map((row) =>
    within(row)
      .getAllByText(/./)
      .map(({ children }) => children.join(''))
      .join(' '),
  );

const [villas, flats, land] = ['Villas & houses', 'Flats', 'Land'];
test.each([
  ['counts', { categoryId: Items }, [`${villas} 1,234`, `${flats} 0`, `${land} 0`]],
  ['all jobs', { categoryId: Jobs }, ['All Jobs', `${villas} 1,234`, `${flats} 0`, `${land} 0`]],
  ['all jobseekers', { categoryId: JobSeeker }, ['All Jobseekers', `${villas} 1,234`, `${flats} 0`, `${land} 0`]],
  ['posting a job', { categoryId: Jobs, showCount: false }, [villas, flats, land]],
  ['posting, without the level itself', { categoryId: 15, subCategoryArray: [3, 9], showCount: false }, [villas]],
  ['a level whose id is a text is another', { subCategoryArray: ['9'], showCount: false }, [villas, flats, land]],
  ['posting a property', { categoryId: Properties, showCount: false }, [villas, flats, land]],
  ['featured ads on their way', { featuredFetching: true }, []],
  ['featured ads hidden', { featuredFetching: true, hideTopRow: true, showCount: false }, [villas, flats, land]],
])('%s', (_, props, shown) => {
  draw(<SubCategoryList subCategories={subCategories} navigate={navigate} {...props} />);
  expect(rows()).toEqual(shown);
});

test('an empty list waits, then says that it is empty', () => {
  draw(<SubCategoryList categoryId={Jobs} fetching />);
  expect(screen.getByRole('progressbar')).toBeTruthy();
  draw(<SubCategoryList categoryId={Jobs} />);
  expect(screen.getByText('No data found.')).toBeTruthy();
  expect(rows()).toEqual([]);
});

test('all jobs are searched anew', async () => {
  store.dispatch(SearchItemsActions.searchItemsSuccess([], 3, false, 40));
  const page = jest.fn(() => store.getState().searchItems.page);
  draw(
    <SubCategoryList
      categoryId={Jobs}
      subCategories={subCategories}
      navigate={(...row) =>
        () =>
          opened(page(), ...row)
        }
    />,
  );
  const user = userEvent.setup();
  await user.press(screen.getByText('All Jobs'));
  expect(opened).toHaveBeenLastCalledWith(0, 0, '', false);
  await user.press(screen.getByText(villas));
  expect(opened).toHaveBeenLastCalledWith(0, 12, villas, true);
});

test('one part of the accordion is open, at first the one that the categories name', async () => {
  const user = userEvent.setup();
  const node = { id: 12, name: 'Villas', state: 'expanded', children: 0 };
  store.dispatch(CategoryActions.getCategorySuccess([{ id: Properties, name: 'Homes', subCategories: [node] }]));
  const parts = subCategories.map((part) => ({
    ...part,
    subcategoriesArray: [{ id: part.subCategoryId + 28, name: `In ${part.subCategoryName}` }],
  }));
  draw(<SubCategoryList categoryId={Properties} subCategories={parts} showCount={false} navigate={navigate} />);
  await user.press(screen.getByText('In Villas'));
  expect(opened).toHaveBeenLastCalledWith([12, 40], [villas, 'In Villas'], false);
  await user.press(screen.getByText(flats));
  expect(screen.queryByText('In Villas')).toBeNull();
  expect(screen.getByText('In Flats')).toBeTruthy();
  await user.press(screen.getByText(flats));
  expect(screen.queryByText('In Flats')).toBeNull();
});

test('a settings row ends in a switch, or a text, or an arrow', async () => {
  const user = userEvent.setup();
  const [change, open] = [jest.fn(), jest.fn()];
  const rightIcon = { iconType: ICON_TYPES.Custom };
  const toggle = { check: false, onChange: change };
  const row = (props: object) => inKit(<SettingCardView title="Language" action={open} badgeCount="3" {...props} />);
  render(row({ toggle, rightText: 'English' }));
  expect(screen.queryByText('English')).toBeNull();
  fireEvent(screen.getByRole('switch', { name: 'Language' }), 'valueChange', true);
  expect(change).toHaveBeenCalledWith(true);
  expect(open).not.toHaveBeenCalled();

  screen.rerender(row({ rightText: 'English', rightIcon }));
  expect(screen.queryByText('3')).toBeNull();
  await user.press(screen.getByRole('button', { name: /Language/ }));
  expect(open).toHaveBeenCalledTimes(1);
  screen.rerender(row({ rightIcon }));
  expect(screen.getByText('3')).toBeTruthy();
  screen.rerender(row({}));
  expect(screen.queryByText('3')).toBeNull();
});
