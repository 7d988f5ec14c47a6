export { CustomIcon } from './CustomIcon';
export { type IconProps, VectorIcon, VectorIconFnc, type VectorIconProps } from './VectorIcon';
