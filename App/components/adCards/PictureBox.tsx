import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { AdCardProps } from './AdCard';
import { AdFavouriteRow } from './AdFavouriteRow';
import { ListImagesSwiper } from './ListImagesSwiper';

type Props = {
  card: AdCardProps;
  swipeAble?: boolean;
  swiperWidth?: number;
  /** The look of the strip that counts the pictures. */
  strip?: StyleProp<ViewStyle>;
  style: StyleProp<ViewStyle>;
};

/** A card's pictures, and how many there are. With a heart, the count stands beside it over the card: see `CardFrame`. */
export const PictureBox = ({ card, swipeAble, swiperWidth, strip, style }: Props) => (
  <View key={`${card.id} ${card.swiperKey}`} style={style}>
    <ListImagesSwiper
      pictures={card.pictures}
      swipeAble={swipeAble}
      swiperWidth={swiperWidth}
      employmentType={card.employment_type}
    />
    {card.hideFavourite && (
      <AdFavouriteRow pictureCount={card.pictureCount} showFavoriteIcon={false} rowStyle={strip} />
    )}
  </View>
);
