import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { optionName } from '@/i18n/optionName';
import type { AdLabel } from '@/services/records/ads';
import { scaleByFontScale } from '@/theme/scaleByFontScale';
import { ImageTag } from './ImageTag';

type Props = {
  labels?: readonly AdLabel[];
  /** Stacks the labels in a top corner of the picture. Otherwise, they are laid out in a row. */
  giveTop?: boolean;
};

const LABEL_HEIGHT_WITH_GAP = scaleByFontScale(20) + 3;

/** The labels that a back end gives an ad, such as "Featured" or "Sold", each in its own colour. */
export const PromotedText = memo(function PromotedText({ labels = [], giveTop = true }: Props) {
  return labels.map(({ label, color, translation }, index) => (
    <ImageTag
      key={`${label} ${color}`}
      title={optionName({ name: label, translation })}
      containerStyles={[
        giveTop ? [styles.stacked, { top: LABEL_HEIGHT_WITH_GAP * index + 5 }] : styles.inRow,
        !!color && { backgroundColor: color },
      ]}
    />
  ));
});

const styles = StyleSheet.create({
  stacked: { position: 'absolute', right: -5 },
  inRow: { alignSelf: 'flex-start', marginBottom: 5, marginRight: 5 },
});
