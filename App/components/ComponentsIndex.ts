/**
 * The kit by name, to find what there is. Screens import a group's own door, such as `@/components/buttons`: a browser
 * fetches with the first page whatever two screens share, and through this door they share everything.
 */
export * from './actionSheet';
export { AdCard, AdFavouriteRow, CardTag, ListImagesSwiper, PriceRow, PromotedText } from './adCards';
export { ZelAlert } from './alert';
export * from './buttons';
export { CheckToggle } from './choice';
export { DeleteModal, LocationPicker } from './dialogs';
export { ZelDropDown } from './dropDown';
export { FormButtonView, FormCheckbox } from './forms';
export { HeaderIcon, LeftButton, MainHeader, RightButton, SearchHeader, SimpleHeader } from './headers';
export { VectorIcon } from './icons';
export * from './images';
export * from './inputs';
export { AccordionListGroup, SettingCardView, SubCategoryList, TransparentStatusBar } from './listRows';
export * from './loaders';
export { DatePickerModal, FormDatePicker, FormGenderPicker, GenderPicker } from './pickers';
export { ZelMenu } from './popupMenu/ZelMenu';
export * from './steps';
export { TabBar, TopBar } from './tabBar';
export { ErrorRow, TextDefault } from './typography';
