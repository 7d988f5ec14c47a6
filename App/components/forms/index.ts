export { FormButtonView } from './FormButtonView';
export { FormCheckbox } from './FormCheckbox';
export { HookFormButtonView } from './HookFormButtonView';
export { HookFormCheckbox } from './HookFormCheckbox';
export { HookFormInput } from './HookFormInput';
export { HookFormRadioGroup } from './HookFormRadioGroup';
export { HookFormSwitchButton } from './HookFormSwitchButton';
