export { getDefaultHeaderHeight } from './getDefaultHeaderHeight';
export { HeaderIcon } from './HeaderIcon';
export { LeftButton } from './LeftButton';
export { MainHeader } from './MainHeader';
export { RightButton } from './RightButton';
export { SearchHeader } from './SearchHeader';
export { SearchHeaderInline } from './SearchHeaderInline';
export { SimpleHeader } from './SimpleHeader';
