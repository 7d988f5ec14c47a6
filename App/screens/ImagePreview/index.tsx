import { type ComponentRef, useRef, useState } from 'react';
import { type Text, View } from 'react-native';
import { useScreenReaderFocus } from '@/components/headers/useScreenReaderFocus';
import { mirroredInRTL } from '@/components/icons/mirroredInRTL';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Picture } from '@/components/images/Picture';
import { PicturePager } from '@/components/images/PicturePager';
import { ScreenLayout } from '@/components/ScreenLayout';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { goBackWithResult } from '@/navigation/screenResult';
import type { FormFile } from '@/services/records/posting';
import { Alignment } from '@/theme/alignment';
import { COLORS } from '@/theme/colors';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { DrawingDialog } from './DrawingDialog';
import { getDrawingTools } from './drawing';
import { getPictureKey, getPictureUri, removePicture, toPictureFile } from './pictureList';
import { ThumbnailStrip } from './ThumbnailStrip';

/** Shows, sorts and edits the pictures of an ad form. The form only changes when the user presses "Done". */
export default function ImagePreview({ navigation, route: { params } }: ScreenProps<'ImagePreviewScreen'>) {
  const { categoryId, index = 0, subcategoryName = [] } = params;
  const styles = useStyle();
  const [{ pictures, selectedPicture }, setList] = useState(() => ({
    pictures: params.imageArray,
    selectedPicture: params.imageArray[index] ?? params.imageArray[0],
  }));
  /** Part of the pager's `key`. Increasing it remounts the pager, which then starts at the selected picture. */
  const [pagerVersion, setPagerVersion] = useState(0);
  const [editedPicture, setEditedPicture] = useState<FormFile>();
  const pictureCount = useRef<ComponentRef<typeof Text>>(null);
  useScreenReaderFocus(pictureCount);

  const headerTitle = subcategoryName.at(-1);
  const header = {
    headerTitle,
    rightButtonText: ICONS_NAME.DONE,
    nextScreen: () => goBackWithResult(navigation, { imageArray: pictures }),
  };
  if (!selectedPicture) return <ScreenLayout header={header} missingData={{ text: t('filters:noImage') }} />;

  const shownIndex = pictures.indexOf(selectedPicture);
  const show = (picture?: FormFile) => {
    if (!picture) return;
    setList({ pictures, selectedPicture: picture });
    setPagerVersion(pagerVersion + 1);
  };
  return (
    <ScreenLayout header={header} hasBottomInset>
      <View style={styles.viewer}>
        <PicturePager
          key={[pagerVersion, ...pictures.map(getPictureKey)].join()}
          pages={pictures.length}
          initialIndex={shownIndex}
          // Hidden from screen readers, which find the same pictures in the strip below.
          aria-hidden
          hideDots
          onPageChange={(page) => setList({ pictures, selectedPicture: pictures[page - 1] ?? selectedPicture })}
        >
          {(page) => (
            <Picture
              source={{ uri: getPictureUri(pictures[page] ?? selectedPicture) }}
              contentFit="contain"
              style={styles.picture}
            />
          )}
        </PicturePager>
        {shownIndex > 0 && (
          <Touchable
            aria-label={t('spoken:previousPicture')}
            onPress={() => show(pictures[shownIndex - 1])}
            style={styles.previous}
          >
            <VectorIcon name="back_white" size={25} color={styles.glyph.color} style={mirroredInRTL} />
          </Touchable>
        )}
        {shownIndex < pictures.length - 1 && (
          <Touchable
            aria-label={t('spoken:nextPicture')}
            onPress={() => show(pictures[shownIndex + 1])}
            style={styles.next}
          >
            <VectorIcon name="arrow_right" size={25} color={styles.glyph.color} style={mirroredInRTL} />
          </Touchable>
        )}
        {!selectedPicture.id && (
          <Touchable
            aria-label={t('spoken:draw')}
            onPress={() => setEditedPicture(selectedPicture)}
            style={styles.pencil}
          >
            <VectorIcon name="pencil" size={Metrics.icons.medium} color={styles.glyph.color} />
          </Touchable>
        )}
      </View>
      {/* Screen readers start here if there is no title. */}
      <TextDefault ref={headerTitle ? undefined : pictureCount} center style={Alignment.Psmall}>
        {`${pictures.length} ${t('filters:selected')}`}
      </TextDefault>
      <ThumbnailStrip
        pictures={pictures}
        selectedPicture={selectedPicture}
        onSelect={show}
        onRemove={(picture) => setList(removePicture(pictures, picture, selectedPicture))}
        onReorder={(ordered) => setList({ pictures: ordered, selectedPicture })}
      />
      {editedPicture && (
        <DrawingDialog
          uri={getPictureUri(editedPicture)}
          tools={getDrawingTools(Number(categoryId))}
          onDone={(uri) => {
            const picture = toPictureFile(uri);
            setList({
              pictures: pictures.map((listedPicture) => (listedPicture === editedPicture ? picture : listedPicture)),
              selectedPicture: picture,
            });
          }}
          onClosed={() => setEditedPicture(undefined)}
        />
      )}
    </ScreenLayout>
  );
}

const roundButton = { position: 'absolute', borderRadius: 25, padding: 12 } as const;
/** The dark background keeps the white icons visible on bright pictures. */
const darkButton = { ...roundButton, backgroundColor: COLORS.blackO3 } as const;

const useStyle = createStyleHook(({ colors }) => ({
  viewer: { flex: 1, justifyContent: 'center', backgroundColor: colors.lightBackgroundColor },
  picture: { width: '100%', height: '100%' },
  previous: { ...darkButton, start: 10 },
  next: { ...darkButton, end: 10 },
  pencil: { ...roundButton, end: 10, bottom: 10, backgroundColor: colors.primary },
  glyph: { color: colors.white },
}));
