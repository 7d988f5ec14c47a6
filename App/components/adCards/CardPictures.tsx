import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { AdCardProps } from './AdCard';
import { AdFavouriteRow } from './AdFavouriteRow';
import { ListImagesSwiper } from './ListImagesSwiper';

type Props = {
  card: AdCardProps;
  swipeAble?: boolean;
  swiperWidth?: number;
  /** Style of the strip with the number of pictures. */
  strip?: StyleProp<ViewStyle>;
  style: StyleProp<ViewStyle>;
};

/** The pictures of a card, with a picture counter. On cards with a favourite button, `CardFrame` draws the counter. */
export const CardPictures = ({ card, swipeAble, swiperWidth, strip, style }: Props) => (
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
