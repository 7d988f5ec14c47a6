export { LoadingLogo } from './LoadingLogo';
export { SortingLogo } from './SortingLogo';
export { Spinner } from './Spinner';
