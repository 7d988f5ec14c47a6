import type { RootState } from '../RootReducers';

export const ClassifiedCreateSelector = (state: RootState) => state.classifiedCreate;

export const ClassifiedCreateStatusSelector = (state: RootState) => state.classifiedCreate.status ?? false;

export const PropertiesPermissionDetailSelector = (state: RootState) => state.classifiedCreate.properties;

export const AdPostingSelector = (state: RootState) => state.adPosting;

export const AgentUpdateContactLoaderSelector = (state: RootState) => state.propertiesAgent.fetching;
