/**
 * Overview of the shared code. Import each name from the file that defines it: importing this barrel file would make
 * browsers load all of these modules on start.
 */
export { OptionListView } from './components/choice/OptionListView';
export { OptionSelectionCard } from './components/choice/OptionSelectionCard';
export { RadioIcon } from './components/choice/RadioIcon';
export { HookFormButtonView } from './components/forms/HookFormButtonView';
export { HookFormCheckbox } from './components/forms/HookFormCheckbox';
export { HookFormInput } from './components/forms/HookFormInput';
export { HookFormRadioGroup } from './components/forms/HookFormRadioGroup';
export { HookFormSwitchButton } from './components/forms/HookFormSwitchButton';
export * from './components/hooks/SharedHooksIndex';
export * from './config/CommonEnums';
export * from './config/EnvironmentConfig';
export { HookDateRangePicker } from './forms/HookDateRangePicker';
export { createHttpBaseQuery } from './services/createHttpBaseQuery';
export { getImageUrl } from './services/imageUrl';
export * from './services/SharedApi';
export * from './services/sharedHelpers';
export { getStore, setStore } from './services/storeHolder';
export { transformHomeAdItems, transformHomeSectionList } from './store/home/rows';
export * from './store/selectors/factories';
