import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { withAppProviders } from '@/components/testing/withAppProviders';
import { ZelTheme } from '@/theme/ZelTheme';
import * as layouts from './SkeletonLayouts';
import { SkeletonPlaceholder } from './SkeletonPlaceholder';

const blocks = (color: string) =>
  screen.root.findAll(
    (node) => typeof node.type === 'string' && StyleSheet.flatten(node.props.style)?.backgroundColor === color,
  );

test.each([
  // Expected numbers of blocks. For example, each row of a list has four: a title, a count, an arrow and a line.
  ['SEARCH_RESULT', layouts.SEARCH_RESULT, 3 + 10],
  ['SUB_CATEGORY_LIST', layouts.SUB_CATEGORY_LIST, 12 * 4],
  ['SUB_CATEGORY_FEATURED_LIST', layouts.SUB_CATEGORY_FEATURED_LIST, 1 + 3 * 3 + 1 + 9 * 4],
  ['FILTER_FORM', layouts.FILTER_FORM, 1 + 3 + 1 + 15 * 3],
  ['plain views', <View key="" style={{ width: 20, height: 20 }} />, 1],
])('the skeleton of %s shows all its blocks in both themes', (_, layout: ReactElement, count) => {
  for (const theme of [ZelTheme.Light, ZelTheme.Dark]) {
    render(withAppProviders(<SkeletonPlaceholder>{layout}</SkeletonPlaceholder>, theme));
    expect(blocks(theme.colors.skeletonBackground)).toHaveLength(count);
  }
  fireEvent(screen.getByRole('progressbar', { name: 'Loading' }), 'layout', {
    nativeEvent: { layout: { width: 390 } },
  });
  expect(blocks(ZelTheme.Dark.colors.skeletonHighlightedColor).length).toBeGreaterThanOrEqual(count);
  screen.rerender(withAppProviders(<SkeletonPlaceholder enabled={false}>{layout}</SkeletonPlaceholder>));
  expect(screen.queryByRole('progressbar')).toBeNull();
});

test('there are 28 skeleton layouts', () => {
  expect(Object.keys(layouts)).toHaveLength(28);
});
