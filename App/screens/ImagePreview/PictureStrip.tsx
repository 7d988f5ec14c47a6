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
import { addressOf, keyOf } from './pictureList';

const SIDE = 100;
const SLOT = 110;

type Props = {
  pictures: readonly FormFile[];
  shown: FormFile;
  onShow: (picture: FormFile) => void;
  onRemove: (picture: FormFile) => void;
  onOrder: (pictures: readonly FormFile[]) => void;
};

/** All pictures in a row, the cover first. Held, one of them can be dragged to another place. */
export function PictureStrip({ pictures, shown, onShow, onRemove, onOrder }: Props) {
  const row = useAnimatedRef<Animated.ScrollView>();
  // The library counts from left to right only, so the whole strip is laid out that way.
  const ordered = (list: readonly FormFile[]) => (isRTL ? list.toReversed() : [...list]);
  const slot = ordered(pictures).indexOf(shown);
  useEffect(() => row.current?.scrollTo({ x: Math.max(0, (slot - 1) * SLOT) }), [row, slot]);

  const shift = (picture: FormFile, by: number) => {
    const others = pictures.filter((one) => one !== picture);
    const at = pictures.indexOf(picture) + by;
    if (at >= 0 && at < pictures.length) onOrder([...others.slice(0, at), picture, ...others.slice(at)]);
  };
  return (
    <GestureHandlerRootView style={styles.strip}>
      <Animated.ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        bounces={false}
        contentContainerStyle={isRTL && styles.fromRight}
      >
        <Sortable.Grid
          data={ordered(pictures)}
          keyExtractor={keyOf}
          rows={1}
          rowHeight={SIDE}
          columnGap={SLOT - SIDE}
          autoScrollDirection="horizontal"
          scrollableRef={row}
          overDrag="horizontal"
          onDragStart={() => vibrate(200)}
          onDragEnd={({ data }) => onOrder(ordered(data))}
          renderItem={({ item }) => (
            <View style={styles.slot}>
              <PreviewImage
                imgSource={{ uri: addressOf(item) }}
                isCover={item === pictures[0]}
                isSelected={item === shown}
                boxStyle={styles.picture}
                imageRemove={() => onRemove(item)}
                btnProps={{
                  onPress: () => onShow(item),
                  accessibilityActions: [
                    { name: 'forward', label: t('spoken:moveForward') },
                    { name: 'back', label: t('spoken:moveBack') },
                  ],
                  onAccessibilityAction: ({ nativeEvent }) =>
                    shift(item, nativeEvent.actionName === 'forward' ? -1 : 1),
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
    height: SIDE,
    // React Native for browsers knows it by another name.
    ...Platform.select<TextStyle>({ web: { writingDirection: 'ltr' }, default: { direction: 'ltr' } }),
    ...Alignment.MHsmall,
    ...Alignment.MBsmall,
  },
  fromRight: { flexGrow: 1, justifyContent: 'flex-end' },
  slot: { width: SIDE, height: SIDE },
  picture: { width: SIDE, maxWidth: SIDE, margin: 0 },
});
