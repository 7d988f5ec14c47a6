export { Pagination } from './Pagination';
export { ProgressView } from './ProgressView';
