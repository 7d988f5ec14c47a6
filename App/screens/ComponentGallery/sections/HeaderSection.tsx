import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MainHeader } from '@/components/headers/MainHeader';
import { RightButton } from '@/components/headers/RightButton';
import { SearchHeader } from '@/components/headers/SearchHeader';
import { SearchHeaderInline } from '@/components/headers/SearchHeaderInline';
import { SimpleHeader } from '@/components/headers/SimpleHeader';
import { useAnimatedScrollView } from '@/components/hooks/useAnimatedScrollView';
import { TextDefault } from '@/components/typography/TextDefault';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { Animated } from '@/platform/motion';
import { ZelTheme } from '@/theme/ZelTheme';
import { GalleryRow, GallerySection } from '../GallerySection';

const { BACK, CROSS, CANCEL, LOGIN, SAVE_DRAFT, DONE, SHARE, SEARCH } = ICONS_NAME;
const { EDIT, SETTING, PHONE, WHATSAPP, VERTICAL_DOTS, REFRESH } = ICONS_NAME;

const ads = Array.from({ length: 20 }, (_, index) => `Ad ${index + 1}`);

export function HeaderSection() {
  return (
    <GallerySection title="Headers">
      <View>
        <SimpleHeader withSafeAreaView headerTitle="Map" leftIcon={BACK} rightButtonText={SHARE} />
        <SimpleHeader withSafeAreaView headerTitle="Profile" leftIcon={CROSS} rightButtonText={SETTING} />
        <SimpleHeader
          withSafeAreaView
          headerTitle="International Properties for sale"
          leftIcon={BACK}
          rightButtonText={SAVE_DRAFT}
        />
        <SimpleHeader withSafeAreaView headerTitle="Properties" leftIcon={CANCEL} showSearch searchText="Villa" />
        <SearchHeader headerTitle="Choose a make" leftIcon={BACK} rightButtonText={DONE} rightButtonDisabled />
        <SearchHeaderInline headerTitle="Cars" searchKeyword="Land Cruiser" />
      </View>
      <GalleryRow>
        <View style={styles.buttons}>
          {[PHONE, SEARCH, WHATSAPP, VERTICAL_DOTS, REFRESH, EDIT].map((id) => (
            <RightButton key={id} rightButtonText={id} />
          ))}
        </View>
      </GalleryRow>
      <CollapsingHeaderExample />
    </GallerySection>
  );
}

function CollapsingHeaderExample() {
  const [searchText, setSearchText] = useState('');
  const { scrollRef, scrollOffset, scrollHandler, onLayout, onContentSizeChange } = useAnimatedScrollView();
  return (
    <View style={styles.home}>
      <MainHeader
        isHomeScreen
        edit
        leftIcon={LOGIN}
        headerTitle="Zellora"
        animatedValue={scrollOffset}
        inputText={searchText}
        clearAction={() => setSearchText('')}
        inputProps={{ RNInputProps: { onChange: ({ nativeEvent }) => setSearchText(nativeEvent.text) } }}
      />
      <Animated.ScrollView
        ref={scrollRef}
        onScroll={scrollHandler}
        scrollEventThrottle={16}
        onLayout={onLayout}
        onContentSizeChange={onContentSizeChange}
        testID="home"
        // The list itself must be focusable, so that it can be scrolled with the keyboard.
        tabIndex={0}
      >
        {ads.map((ad) => (
          <TextDefault key={ad} style={styles.ad}>
            {ad}
          </TextDefault>
        ))}
      </Animated.ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 5,
    backgroundColor: ZelTheme.Light.colors.headerBackground,
  },
  home: { height: 420 },
  ad: { padding: 15 },
});
