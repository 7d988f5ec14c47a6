import { act, render, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import type { TextInputChangeEvent, ViewStyle } from 'react-native';
import Animated, { makeMutable } from 'react-native-reanimated';
import { renderOnHomeScreen } from '@/components/testing/renderOnHomeScreen';
import { analytics } from '@/platform/analytics';
import { CategoryActions } from '@/store/categories/slice';
import { SearchHistoryActions } from '@/store/searchHistory/slice';
import { MainHeader } from './MainHeader';
import { SearchHeader } from './SearchHeader';
import { SearchHeaderInline } from './SearchHeaderInline';
import { useCollapsingStyle } from './useCollapsingStyle';

beforeEach(() => void jest.useFakeTimers());

const user = userEvent.setup();
const field = () => screen.getByLabelText('Search');
const submit = { submitEditing: true };

/** Stores the search text in its state, as the home screen does. */
function Home({ onClear }: { onClear?: () => void }) {
  const [typed, setTyped] = useState('');
  const onChange = ({ nativeEvent }: TextInputChangeEvent) => setTyped(nativeEvent.text);
  const clear = () => {
    setTyped('');
    onClear?.();
  };
  return <MainHeader inputText={typed} inputProps={{ RNInputProps: { onChange } }} clearAction={clear} />;
}

const category = (id: number, name: string) => ({ id, name, count: 1, subCategories: [] });

test('a text typed before the categories have loaded is searched for once a category is selected', async () => {
  const { store, routes } = renderOnHomeScreen(<Home />, 'SearchScreen');
  await user.type(field(), 'camry');
  act(() => {
    store.dispatch(CategoryActions.getCategorySuccess([category(7213, 'Sofas'), category(100556, 'Vehicles')]));
  });
  expect(field()).toHaveDisplayValue('camry');

  await user.press(screen.getByRole('button', { name: 'Category: Cars' }));
  expect(screen.getByRole('radio', { name: 'Cars' })).toBeChecked();
  await user.press(screen.getByRole('radio', { name: 'Other Vehicles' }));
  expect(routes()[1]?.params).toEqual({
    categoryName: 'Other Vehicles',
    globalSearch: false,
    searchValues: { im_cl_category: 100556, keyword: 'camry' },
  });
});

test('a search is added to the history, reported, opens the results and clears the field', async () => {
  const event = jest.spyOn(analytics, 'event');
  const onClear = jest.fn();
  const { dispatched, routes } = renderOnHomeScreen(<Home onClear={onClear} />, 'SearchScreen');
  await user.type(field(), '', submit);
  expect(onClear).toHaveBeenCalledTimes(1);
  expect([...dispatched, ...event.mock.calls, ...routes()]).toHaveLength(1);

  await user.type(field(), ' land cruiser', submit);
  const historyEntry = { key: ' land cruiser', categoryId: 11234, categoryName: 'Cars' };
  expect(dispatched).toEqual([SearchHistoryActions.addSearchRequest(historyEntry)]);
  const reportedEvent = { ...historyEntry, categoryId: '11234', userId: 'Anonymous User' };
  expect(event).toHaveBeenCalledWith('global_search', expect.objectContaining(reportedEvent));
  expect(routes()[1]?.params).toEqual({
    categoryName: 'Cars',
    globalSearch: false,
    searchValues: { im_cl_category: 100556, cl_category: [11234], keyword: ' land cruiser' },
  });
  expect(onClear).toHaveBeenCalledTimes(2);
});

test('a list is filtered on every change, even when the field becomes empty', async () => {
  const search = jest.fn();
  renderOnHomeScreen(<SearchHeader headerTitle="Make" onKeySearching setSearchText={search} />);
  await user.type(field(), 'Z', submit);
  await user.clear(field());
  expect(search.mock.calls).toEqual([[{ searchText: 'Z' }], [{ searchText: '' }]]);
});

test('the search field keeps its text until the user clears it', async () => {
  const clear = jest.fn();
  const search = jest.fn();
  renderOnHomeScreen(<SearchHeaderInline searchKeyword="Villa" setSearchText={search} clearAction={clear} />);
  const input = screen.getByLabelText('Villa');
  await user.type(input, ' 3', submit);
  expect(search.mock.calls).toEqual([[{ searchText: 'Villa 3' }]]);
  expect(input).toHaveDisplayValue('Villa 3');
  await user.press(screen.getByRole('button', { name: 'Clear' }));
  expect(input).toHaveDisplayValue('');
  expect(clear).toHaveBeenCalledTimes(1);
  expect(screen.queryByRole('button', { name: 'Clear' })).toBeNull();
});

test('a home screen that does not scroll shows its title once', () => {
  renderOnHomeScreen(<MainHeader isHomeScreen headerTitle="Zellora" />);
  expect(screen.getAllByText('Zellora')).toHaveLength(1);
});

const Row = ({ offset }: { offset: number }) => (
  <Animated.View testID="row" style={useCollapsingStyle(makeMutable(offset), 110)} />
);

test.each<[number, ViewStyle]>([
  [-20, { opacity: 1, height: 110 }],
  [15, { opacity: 0.5, height: 68.75 }],
  [40, { opacity: 0, height: 0, display: 'none' }],
])('at scroll offset %i, a search row with a height of 110 has the style %j', (offset, style) => {
  render(<Row offset={offset} />);
  expect(screen.getByTestId('row', { includeHiddenElements: true })).toHaveStyle(style);
});
