export { DetailedScreen as default } from './DetailedScreen';
