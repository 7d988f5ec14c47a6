import { createViteServer } from 'vitest/node';

// Loads the app's modules as its unit tests do, with the browser versions of `App/platform/`.
const server = await createViteServer({
  configFile: 'vitest.config.mts',
  appType: 'custom',
  server: { middlewareMode: true, ws: false, watch: null },
  optimizeDeps: { noDiscovery: true },
  ssr: { noExternal: [/react-native-web/, /@react-native-async-storage/] },
});
const load = (file: string) => server.ssrLoadModule(file);

const report = (figure: string | number, description: string, target: string) =>
  console.log(`${String(figure).padStart(5)}  ${description} (${target})`);

console.log('\nWork on a phone, counted:');
const { countStartupWork } = (await load('/dev/bench/phone.ts')) as typeof import('./phone.ts');
const { modules, requests, homeViews, adViews } = await countStartupWork();
report(modules, 'modules run until the first ad is seen', 'was 1307');
report(requests, 'requests before it', 'was 3');
report(homeViews, 'views in the first drawing of the home', 'was 129');
report(adViews, "views in the first drawing of an ad's page", 'was 102');

await load('/test/browser.ts');
const { measureCardConversion, countRebuiltCards } = (await load('/dev/bench/cards.ts')) as typeof import('./cards.ts');
const { cars, properties } = measureCardConversion();
report(countRebuiltCards(), 'cards built anew when one ad of 1,000 gets a favourite mark', 'aim: 1');

console.log('\nTime, as a multiple of a plain copy of the same response:');
report(cars.toFixed(2), '1,000 cars as sent, into cards', 'aim: at most 3');
report(properties.toFixed(2), '1,000 properties as sent, into cards', 'aim: at most 3');

console.log('\nA search with 2,000 results, in a browser (this takes some minutes):');
const { measureSearchPaging } = (await load('/dev/bench/results.ts')) as typeof import('./results.ts');
const ratio = await measureSearchPaging();
report(ratio.toFixed(2), 'times the work for one more page after 50 pages as after 10', 'aim: 1');

await server.close();
