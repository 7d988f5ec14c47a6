/** The door through which screens take the app's constants; code below them imports the file that defines one. */
export * from './AnalyticsConstants';
export * from './CategoryConstants';
export { FlashMessageType } from './CommonEnums';
export * from './OwnerActionConstants';
export * from './RouteConstants';
export * from './ScreenConstants';
export { GAME_BALL_API } from './settings';
export * from './WebLinks';
