import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { AdCardProps } from './AdCard';
import { AdFavouriteRow } from './AdFavouriteRow';
import { ListImagesSwiper } from './ListImagesSwiper';

type Props = {
  card: AdCardProps;
  swipeAble?: boolean;
  swiperWidth?: number;
  /** Style of the row with the picture counter, at the bottom of the pictures. */
  counterRowStyle?: StyleProp<ViewStyle>;
  style: StyleProp<ViewStyle>;
};

/**
 * The pictures of a card. If the card has a favourite button, `CardFrame` draws the picture counter beside that button.
 * Otherwise, this component draws the counter.
 */
export const CardPictures = ({ card, swipeAble, swiperWidth, counterRowStyle, style }: Props) => (
  // Lists recycle their cells. The key makes the next ad in a cell start with its first picture.
  <View key={`${card.id} ${card.swiperKey}`} style={style}>
    <ListImagesSwiper
      pictures={card.pictures}
      swipeAble={swipeAble}
      swiperWidth={swiperWidth}
      employmentType={card.employment_type}
    />
    {card.hideFavourite && (
      <AdFavouriteRow pictureCount={card.pictureCount} showFavoriteIcon={false} rowStyle={counterRowStyle} />
    )}
  </View>
);
