import { useState } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import Sortable from 'react-native-sortables';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { ScreenLayout } from '@/components/ScreenLayout';
import { EDIT_SECTIONS_SCREEN } from '@/components/skeletons/SkeletonLayouts';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { vibrate } from '@/platform/vibration';
import { useGetHomeFeaturedAdsQuery } from '@/services/SharedApi';
import { HomeSectionSelector } from '@/store/home/selectors';
import { HomeSectionItemAction } from '@/store/home/slice';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { HomeSectionActiveCard, HomeSectionInActiveCard } from './SectionCard';
import { FIRST_SECTION_KEY, moveSection, splitIntoActiveAndInactive, toggleSection } from './sections';

/** Lets the user select and sort the sections of the home screen. Changes are saved when they press "Done". */
export function HomeSections({ navigation }: ScreenProps<'HomeSections'>) {
  const styles = useStyle();
  const dispatch = useAppDispatch();
  const scrollView = useAnimatedRef<Animated.ScrollView>();
  const { filteringList } = useAppSelector(HomeSectionSelector);
  const { isFetching } = useGetHomeFeaturedAdsQuery({});
  const [lists, setLists] = useState(() => splitIntoActiveAndInactive(filteringList));
  const { active, inactive } = lists;
  // If the screen was opened before the sections were loaded, fill the lists now.
  if (!active.length && filteringList.some(({ isActive }) => isActive) && !isFetching)
    setLists(splitIntoActiveAndInactive(filteringList));

  const save = () => {
    dispatch(HomeSectionItemAction.updateHomeSectionItems([...active, ...inactive]));
    navigation.goBack();
  };
  return (
    <ScreenLayout
      header={{ headerTitle: t('homeSectionScreen:headerTitle'), rightButtonText: ICONS_NAME.DONE, nextScreen: save }}
      missingData={!active.length && { skeleton: isFetching && EDIT_SECTIONS_SCREEN }}
    >
      <GestureHandlerRootView style={styles.fill}>
        <Animated.ScrollView
          ref={scrollView}
          bounces={false}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.list}
        >
          <Sortable.Grid
            data={[...active]}
            keyExtractor={({ key }) => key}
            rowGap={GAP}
            customHandle
            dragActivationDelay={100}
            overDrag="none"
            activeItemScale={1.03}
            inactiveItemOpacity={1}
            // Animates the height with the rows. Otherwise the view below would cover the last row for a moment.
            dimensionsAnimationType="worklet"
            scrollableRef={scrollView}
            onDragStart={() => vibrate(200)}
            onDragEnd={({ data }) => setLists({ active: data, inactive })}
            renderItem={({ item }) => {
              const isFirst = item.key === FIRST_SECTION_KEY;
              return (
                <Sortable.Handle mode={isFirst ? 'fixed-order' : 'draggable'}>
                  <HomeSectionActiveCard
                    title={item.title}
                    onDeactivate={isFirst ? undefined : () => setLists((latest) => toggleSection(latest, item))}
                    onMove={(offset) => setLists((latest) => moveSection(latest, item, offset))}
                  />
                </Sortable.Handle>
              );
            }}
          />
          {inactive.map((section) => (
            <HomeSectionInActiveCard
              key={section.key}
              title={section.title}
              onActivate={() => setLists((latest) => toggleSection(latest, section))}
            />
          ))}
        </Animated.ScrollView>
      </GestureHandlerRootView>
    </ScreenLayout>
  );
}

const GAP = 10;

const useStyle = createStyleHook(() => ({
  fill: { flex: 1 },
  list: { gap: GAP, ...Alignment.Psmall, ...Alignment.PBxLarge },
}));
