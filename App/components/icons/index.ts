export { CustomIcon } from './CustomIcon';
export { LogoColored } from './LogoColored';
export { mirrored } from './mirrored';
export { Trash } from './Trash';
export { type IconProps, VectorIcon, VectorIconFnc, type VectorIconProps } from './VectorIcon';
