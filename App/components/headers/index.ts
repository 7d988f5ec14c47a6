export { getDefaultHeaderHeight } from './getDefaultHeaderHeight';
export { HeaderIcon } from './HeaderIcon';
export { LeftButton } from './LeftButton';
export { RightButton } from './RightButton';
export { SimpleHeader } from './SimpleHeader';
