export { ColoredButton } from './ColoredButton';
export { IconButton } from './IconButton';
export { LightButton } from './LightButton';
export { LightIconButton } from './LightIconButton';
export { LinkButton } from './LinkButton';
export { TransparentButton } from './TransparentButton';
