export const ENV_MAP = Object.freeze({ DEV: 'dev', QA: 'qa', PROD: 'prod' });

export type Environment = (typeof ENV_MAP)[keyof typeof ENV_MAP];

export const TESTING_BUILDS_VARIANTS: readonly Environment[] = [ENV_MAP.DEV, ENV_MAP.QA];

/**
 * Returns the environment from the setting `APP_ENV`, or else from the last part of the application id
 * ("com.example.qa").
 */
export function chooseEnvironment(appEnv: string, applicationId: string): Environment {
  const variant = applicationId.split('.').at(-1);
  return (
    Object.values(ENV_MAP).find((name) => name === appEnv) ??
    TESTING_BUILDS_VARIANTS.find((name) => name === variant) ??
    ENV_MAP.PROD
  );
}
