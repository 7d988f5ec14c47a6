export { CheckToggle } from './CheckToggle';
export { Choice } from './Choice';
export { OptionListView } from './OptionListView';
export { OptionSelectionCard } from './OptionSelectionCard';
export { RadioIcon } from './RadioIcon';
export { SwitchControl } from './SwitchControl';
