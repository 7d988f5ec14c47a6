export { HomeSections as default } from './HomeSections';
