export { AdCard, type AdCardProps } from './AdCard';
export { AdFavouriteRow } from './AdFavouriteRow';
export { CardTag } from './CardTag';
export { ImageTag } from './ImageTag';
export { ListImagesSwiper } from './ListImagesSwiper';
export { PriceRow } from './PriceRow';
export { PromotedText } from './PromotedText';
