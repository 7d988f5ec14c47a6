/** Barrel file for code outside the app. App code imports the constants from the files that define them. */
export * from './AnalyticsConstants';
export * from './CategoryConstants';
export { FlashMessageType } from './CommonEnums';
export * from './OwnerActionConstants';
export * from './RouteConstants';
export * from './ScreenConstants';
export { GAME_BALL_API } from './settings';
export * from './WebLinks';
