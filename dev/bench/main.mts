import { createViteServer } from 'vitest/node';

// The app's modules run here as in its tests: with their browser twins.
const app = await createViteServer({
  configFile: 'vitest.config.mts',
  appType: 'custom',
  server: { middlewareMode: true, ws: false, watch: null },
  optimizeDeps: { noDiscovery: true },
  ssr: { noExternal: [/react-native-web/, /@react-native-async-storage/] },
});
const load = (file: string) => app.ssrLoadModule(file);

await load('/test/browser.ts');
const { measureCards, countCardsBuiltAnew } = (await load('/dev/bench/cards.ts')) as typeof import('./cards.ts');

const { cars, properties } = measureCards();

const report = (what: string, figure: string | number, aim: string) =>
  console.log(`${String(figure).padStart(5)}  ${what} (aim: ${aim})`);

console.log('\nTime, as a multiple of a plain copy of the same reply:');
report('1,000 cars as sent, into cards', cars.toFixed(2), 'at most 3');
report('1,000 properties as sent, into cards', properties.toFixed(2), 'at most 3');
console.log('\nWork:');
report('cards built anew when one ad of 1,000 gets a favourite mark', countCardsBuiltAnew(), '1');

await app.close();
