export { AccordionListGroup } from './AccordionListGroup';
export { SettingCardView } from './SettingCardView';
export { SubCategoryList } from './SubCategoryList';
export type { NavigateFactory, SubCategoryItem } from './subCategories';
export { TransparentStatusBar } from './TransparentStatusBar';
