/** Public index of the app's constants. Code inside the app imports the defining files directly. */
export * from './AnalyticsConstants';
export * from './CategoryConstants';
export { FlashMessageType } from './CommonEnums';
export * from './OwnerActionConstants';
export * from './RouteConstants';
export * from './ScreenConstants';
export { GAME_BALL_API } from './settings';
export * from './WebLinks';
