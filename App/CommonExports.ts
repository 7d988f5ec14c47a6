/**
 * Public index of the code that screens share. Code inside the app imports the defining files directly, because
 * browsers would otherwise load everything in this index on start.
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
export { createHttpBaseQuery } from './services/createHttpBaseQuery';
export { getImageUrl } from './services/imageUrl';
export * from './services/SharedApi';
export * from './services/sharedHelpers';
export { getStore, setStore } from './services/storeHolder';
export { transformHomeAdItems, transformHomeSectionList } from './store/home/rows';
export * from './store/selectors/factories';
