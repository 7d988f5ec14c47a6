export { Alerts } from './Alerts';
export { Buttons } from './Buttons';
export { FormFields } from './FormFields';
export { Inputs } from './Inputs';
export { Loaders } from './Loaders';
