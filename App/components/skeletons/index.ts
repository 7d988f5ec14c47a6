export * from './SkeletonLayouts';
export { SkeletonPlaceholder } from './SkeletonPlaceholder';
