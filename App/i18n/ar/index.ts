export * from './account';
export * from './adForm';
export * from './ads';
export * from './alerts';
export * from './browsing';
export * from './general';
export * from './optionLists';
export * from './validation';
