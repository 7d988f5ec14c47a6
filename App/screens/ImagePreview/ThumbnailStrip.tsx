import { useEffect } from 'react';
import { Platform, StyleSheet, type TextStyle, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import Sortable from 'react-native-sortables';
import { PreviewImage } from '@/components/images/PreviewImage';
import { t } from '@/i18n/translate';
import { isRTL } from '@/platform/flags';
import { vibrate } from '@/platform/vibration';
import type { FormFile } from '@/services/records/posting';
import { Alignment } from '@/theme/alignment';
import { getPictureKey, getPictureUri } from './pictureList';

const PICTURE_SIZE = 100;
const SLOT_WIDTH = 110;

type Props = {
  pictures: readonly FormFile[];
  selectedPicture: FormFile;
  onSelect: (picture: FormFile) => void;
  onRemove: (picture: FormFile) => void;
  onReorder: (pictures: readonly FormFile[]) => void;
};

/** Thumbnails of all pictures, the cover first. The user can drag them to change their order. */
export function ThumbnailStrip({ pictures, selectedPicture, onSelect, onRemove, onReorder }: Props) {
  const scrollRef = useAnimatedRef<Animated.ScrollView>();
  // The sorting library only supports left-to-right, so the list is reversed in Arabic.
  const reverseIfRTL = (files: readonly FormFile[]) => (isRTL ? files.toReversed() : [...files]);
  const shownIndex = reverseIfRTL(pictures).indexOf(selectedPicture);
  useEffect(() => {
    // Scroll to the thumbnail before the selected one, so that both are visible.
    scrollRef.current?.scrollTo({ x: Math.max(0, (shownIndex - 1) * SLOT_WIDTH) });
  }, [scrollRef, shownIndex]);

  const movePicture = (picture: FormFile, offset: number) => {
    const otherPictures = pictures.filter((otherPicture) => otherPicture !== picture);
    const newIndex = pictures.indexOf(picture) + offset;
    if (newIndex >= 0 && newIndex < pictures.length)
      onReorder([...otherPictures.slice(0, newIndex), picture, ...otherPictures.slice(newIndex)]);
  };
  return (
    <GestureHandlerRootView style={styles.strip}>
      <Animated.ScrollView
        ref={scrollRef}
        horizontal
        showsHorizontalScrollIndicator={false}
        bounces={false}
        contentContainerStyle={isRTL && styles.alignedToRight}
      >
        <Sortable.Grid
          data={reverseIfRTL(pictures)}
          keyExtractor={getPictureKey}
          rows={1}
          rowHeight={PICTURE_SIZE}
          columnGap={SLOT_WIDTH - PICTURE_SIZE}
          autoScrollDirection="horizontal"
          scrollableRef={scrollRef}
          overDrag="horizontal"
          onDragStart={() => vibrate(200)}
          onDragEnd={({ data }) => onReorder(reverseIfRTL(data))}
          renderItem={({ item }) => (
            <View style={styles.slot}>
              <PreviewImage
                imgSource={{ uri: getPictureUri(item) }}
                isCover={item === pictures[0]}
                isSelected={item === selectedPicture}
                boxStyle={styles.picture}
                imageRemove={() => onRemove(item)}
                btnProps={{
                  onPress: () => onSelect(item),
                  accessibilityActions: [
                    { name: 'forward', label: t('spoken:moveForward') },
                    { name: 'back', label: t('spoken:moveBack') },
                  ],
                  onAccessibilityAction: ({ nativeEvent }) =>
                    movePicture(item, nativeEvent.actionName === 'forward' ? -1 : 1),
                }}
              />
            </View>
          )}
        />
      </Animated.ScrollView>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  strip: {
    height: PICTURE_SIZE,
    // The sorting library needs a left-to-right layout, even in Arabic. In react-native-web, this style is called
    // `writingDirection`.
    ...Platform.select<TextStyle>({ web: { writingDirection: 'ltr' }, default: { direction: 'ltr' } }),
    ...Alignment.MHsmall,
    ...Alignment.MBsmall,
  },
  alignedToRight: { flexGrow: 1, justifyContent: 'flex-end' },
  slot: { width: PICTURE_SIZE, height: PICTURE_SIZE },
  picture: { width: PICTURE_SIZE, maxWidth: PICTURE_SIZE, margin: 0 },
});
