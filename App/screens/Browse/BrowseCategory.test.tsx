import { screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { renderOnHomeScreen } from '@/components/testing/renderOnHomeScreen';
import BrowseCategory from './BrowseCategory';

test('the header is below the status bar', async () => {
  renderOnHomeScreen(<BrowseCategory />);
  let spaceAbove = 0;
  for (let view = await screen.findByRole('heading', { name: 'Browse' }); view.parent; view = view.parent)
    if (typeof view.type === 'string') spaceAbove += Number(StyleSheet.flatten(view.props.style)?.paddingTop ?? 0);
  expect(spaceAbove).toBe(47);
});
