import { useState } from 'react';
import { View } from 'react-native';
import { mirrored } from '@/components/icons/mirrored';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Picture } from '@/components/images/Picture';
import { PicturePager } from '@/components/images/PicturePager';
import { Screen } from '@/components/Screen';
import { Touch } from '@/components/Touch';
import { TextDefault } from '@/components/typography/TextDefault';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import { answerBelow } from '@/navigation/answerBelow';
import type { ScreenProps } from '@/navigation/params';
import type { FormFile } from '@/services/records/posting';
import { Alignment } from '@/theme/alignment';
import { COLORS } from '@/theme/colors';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';
import { DrawingBoard } from './DrawingBoard';
import { toolsFor } from './drawing';
import { PictureStrip } from './PictureStrip';
import { addressOf, drawnPicture, keyOf, without } from './pictureList';

/** Looks through an ad's pictures, orders them and draws on them. Nothing changes in the form before "Done". */
export default function ImagePreview({ navigation, route: { params } }: ScreenProps<'ImagePreviewScreen'>) {
  const { categoryId, index = 0, subcategoryName = [] } = params;
  const styles = useStyle();
  const [{ pictures, shown }, setList] = useState(() => ({
    pictures: params.imageArray,
    shown: params.imageArray[index] ?? params.imageArray[0],
  }));
  /** How often a picture was picked on the strip. As the pager's key, it makes the pager start at that picture. */
  const [picks, setPicks] = useState(0);
  const [drawn, setDrawn] = useState<FormFile>();

  const header = {
    headerTitle: subcategoryName.at(-1),
    rightButtonText: ICONS_NAME.DONE,
    nextScreen: () => answerBelow(navigation, { imageArray: pictures }),
  };
  if (!shown) return <Screen header={header} missing={{ text: t('filters:noImage') }} />;

  const at = pictures.indexOf(shown);
  const show = (picture?: FormFile) => {
    if (!picture) return;
    setList({ pictures, shown: picture });
    setPicks(picks + 1);
  };
  return (
    <Screen header={header} aboveHomeLine>
      <View style={styles.viewer}>
        <PicturePager
          key={[picks, ...pictures.map(keyOf)].join()}
          pages={pictures.length}
          first={at + 1}
          // A screen reader finds the pictures in the strip below.
          aria-hidden
          hideDots
          onPage={(page) => setList({ pictures, shown: pictures[page - 1] ?? shown })}
        >
          {(page) => (
            <Picture source={{ uri: addressOf(pictures[page] ?? shown) }} contentFit="contain" style={styles.picture} />
          )}
        </PicturePager>
        {at > 0 && (
          <Touch
            aria-label={t('spoken:previousPicture')}
            onPress={() => show(pictures[at - 1])}
            style={styles.previous}
          >
            <VectorIcon name="back_white" size={25} color={styles.glyph.color} style={mirrored} />
          </Touch>
        )}
        {at < pictures.length - 1 && (
          <Touch aria-label={t('spoken:nextPicture')} onPress={() => show(pictures[at + 1])} style={styles.next}>
            <VectorIcon name="arrow_right" size={25} color={styles.glyph.color} style={mirrored} />
          </Touch>
        )}
        {!shown.id && (
          <Touch aria-label={t('spoken:draw')} onPress={() => setDrawn(shown)} style={styles.pencil}>
            <VectorIcon name="pencil" size={Metrics.icons.medium} color={styles.glyph.color} />
          </Touch>
        )}
      </View>
      <TextDefault center style={Alignment.Psmall}>{`${pictures.length} ${t('filters:selected')}`}</TextDefault>
      <PictureStrip
        pictures={pictures}
        shown={shown}
        onShow={show}
        onRemove={(picture) => setList(without(pictures, picture, shown))}
        onOrder={(ordered) => setList({ pictures: ordered, shown })}
      />
      {drawn && (
        <DrawingBoard
          uri={addressOf(drawn)}
          tools={toolsFor(Number(categoryId))}
          onDone={(uri) => {
            const picture = drawnPicture(uri);
            setList({ pictures: pictures.map((one) => (one === drawn ? picture : one)), shown: picture });
          }}
          onClosed={() => setDrawn(undefined)}
        />
      )}
    </Screen>
  );
}

const round = { position: 'absolute', borderRadius: 25, padding: 12 } as const;
/** White glyphs stay clear over a light picture, in both themes. */
const dark = { ...round, backgroundColor: COLORS.blackO3 } as const;

const useStyle = themedStyles(({ colors }) => ({
  viewer: { flex: 1, justifyContent: 'center', backgroundColor: colors.lightBackgroundColor },
  picture: { width: '100%', height: '100%' },
  previous: { ...dark, start: 10 },
  next: { ...dark, end: 10 },
  pencil: { ...round, end: 10, bottom: 10, backgroundColor: colors.primary },
  glyph: { color: colors.white },
}));
