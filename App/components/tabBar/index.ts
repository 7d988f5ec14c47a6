export { TabBar } from './TabBar';
export { TopBar } from './TopBar';
