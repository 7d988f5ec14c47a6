import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ScrollView } from 'react-native';
import { type AnimatedRef, makeMutable } from 'react-native-reanimated';
import { renderOnHomeScreen } from '@/components/testing/renderOnHomeScreen';
import { IAdDetailActions } from '@/store/adDetail/slice';
import { HomeSectionItemAction } from '@/store/home/slice';
import { HomeRowList } from './HomeRowList';

test('the screen scrolls by the height of the recently viewed ads, but not after a change by a fraction', () => {
  const scrollTo = jest.fn();
  const scrollRef = { current: { scrollTo } } as unknown as AnimatedRef<ScrollView>;
  const { store } = renderOnHomeScreen(
    <HomeRowList isEmpty={false} onRetry={jest.fn()} scrollRef={scrollRef} scrollOffset={makeMutable(500)} />,
  );
  act(() => {
    const section = { key: 'recently_viewed', title: 'Recently Viewed', isActive: true };
    store.dispatch(HomeSectionItemAction.updateHomeSectionItems([section]));
    store.dispatch(IAdDetailActions.adItemsDetail({ adId: 7, zelNextCategory: 'vehicles', isZelNext: true }));
  });
  const setHeight = (height: number) =>
    fireEvent(screen.getByText('Recently Viewed'), 'layout', {
      nativeEvent: { layout: { y: 40, width: 360, height } },
    });
  for (const height of [300, 300.4, 320]) setHeight(height);
  // `scrollOffset` stays at 500, because `scrollTo` is a mock.
  expect(scrollTo.mock.calls.map(([{ y }]) => y)).toEqual([500 + 300, 500 + 20]);
});
