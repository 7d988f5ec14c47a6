/** The app's constants by name, for screens; all other code imports the file that defines a constant. */
export * from './AnalyticsConstants';
export * from './CategoryConstants';
export { FlashMessageType } from './CommonEnums';
export * from './OwnerActionConstants';
export * from './RouteConstants';
export * from './ScreenConstants';
export { GAME_BALL_API } from './settings';
export * from './WebLinks';
