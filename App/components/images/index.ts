export { ClickableImage } from './ClickableImage';
export { PreviewImage } from './PreviewImage';
export { type PictureSource, ZelImage } from './ZelImage';
