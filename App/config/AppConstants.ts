/** Public constants for external code. The app itself imports them from the files that define them. */
export * from './AnalyticsConstants';
export * from './CategoryConstants';
export { FlashMessageType } from './CommonEnums';
export * from './OwnerActionConstants';
export * from './RouteConstants';
export * from './ScreenConstants';
export { GAME_BALL_API } from './settings';
export * from './WebLinks';
