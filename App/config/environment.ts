export const ENV_MAP = Object.freeze({ DEV: 'dev', QA: 'qa', PROD: 'prod' });

export type Environment = (typeof ENV_MAP)[keyof typeof ENV_MAP];

export const TESTING_BUILDS_VARIANTS: readonly Environment[] = [ENV_MAP.DEV, ENV_MAP.QA];

/**
 * Returns the environment from the setting `APP_ENV`, or else from the last part of the application id
 * ("com.example.qa"). Without either, it is "prod".
 */
export function chooseEnvironment(appEnv: string, applicationId: string): Environment {
  const fromSetting = Object.values(ENV_MAP).find((name) => name === appEnv);
  const idSuffix = applicationId.split('.').at(-1);
  const fromApplicationId = TESTING_BUILDS_VARIANTS.find((name) => name === idSuffix);
  return fromSetting ?? fromApplicationId ?? ENV_MAP.PROD;
}
