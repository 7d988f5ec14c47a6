import { afterEach, expect, test, vi } from 'vitest';
import { chooseEnvironment } from './EnvironmentConfig';

afterEach(() => {
  vi.unstubAllEnvs();
  vi.unstubAllGlobals();
  vi.resetModules();
});

async function build(settings: Record<string, string>, development = true) {
  vi.resetModules();
  vi.stubGlobal('__DEV__', development);
  for (const [name, value] of Object.entries(settings)) vi.stubEnv(`EXPO_PUBLIC_${name}`, value);
  return { ...(await import('./settings')), ...(await import('@rewards/config/RewardsConfig')) };
}

test.each([
  ['', 'app.example.qa', 'qa'],
  ['', 'app.example.dev', 'dev'],
  ['', 'app.example.QA', 'prod'],
  ['', 'app.qa.example', 'prod'],
  ['', '', 'prod'],
  ['dev', 'app.example.qa', 'dev'],
  ['prod', 'app.example.qa', 'prod'],
])('the setting "%s" and the application id "%s" select the environment %s', (appEnv, applicationId, environment) => {
  expect(chooseEnvironment(appEnv, applicationId)).toBe(environment);
});

test('services without a URL of their own use BACKEND_URL', async () => {
  const urls = await build({ BACKEND_URL: 'http://10.0.2.2:4000', SHARED_API_URL: 'https://shared.example' });
  expect(urls).toMatchObject({
    BASEURL: 'http://10.0.2.2:4000/site/api/v4/',
    SHARED_URL: 'https://shared.example/',
    BASE_ZELNV_WEB_URL: 'http://10.0.2.2:4000/web/vehicles',
    BUSINESS_PROFILE_URL: 'http://10.0.2.2:4000/web/rewards/en/rewards/dashboard/business-profile',
  });
});

test('a setting can have a URL for each environment', async () => {
  const each = (path: string) => `dev=https://dev.example${path} qa=https://qa.example${path}`;
  const urls = await build({ APP_ENV: 'qa', MAIN_API_URL: each('/api/v4'), REWARDS_WEB_URL: each('/en/') });
  expect(urls).toMatchObject({ BASEURL: 'https://qa.example/api/v4/', REWARDS_WEB_URL: 'https://qa.example/en' });
  const others = await build({ APP_ENV: 'prod', BACKEND_URL: 'https://all.example', MAIN_API_URL: each('/') });
  expect(others.BASEURL).toBe('https://all.example/site/api/v4/');
});

test('only a development build uses the local back end by default', async () => {
  expect((await build({})).BASEURL).toBe('http://localhost:4000/site/api/v4/');
  expect((await build({ APP_ENV: 'qa' }, false)).BASEURL).toBe('');
});
