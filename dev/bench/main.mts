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

console.log('\nThe built app in a browser, four times slowed (this takes some minutes):');
const { measureLoad } = (await load('/dev/bench/load.ts')) as typeof import('./load.ts');
const { kilobytes, timesEmpty, empty, drawn, seen, frame, ad, adFrame } = await measureLoad();
const ms = (time: number) => `${Math.round(time)} ms`;
report('kB of scripts, gzipped, until a first visit shows an ad', Math.round(kilobytes), 'at most 600');
// The libraries alone take twice that time.
report(
  'times the first paint of an empty app until a second start has drawn an ad',
  timesEmpty.toFixed(1),
  'at most 4',
);
console.log(`       (${ms(drawn)} after ${ms(empty)}; the home has turned in far enough to be seen after ${ms(seen)})`);
report('ms in the longest frame while the home scrolls to its end and back', Math.round(frame), 'at most 50');
report("ms from the tap on a known ad to its page's title and picture", Math.round(ad), 'at most 300');
report('ms in the longest frame while that page scrolls', Math.round(adFrame), 'at most 50');

console.log('\nA search with 2,000 results, at full speed:');
const { measureResults } = (await load('/dev/bench/results.ts')) as typeof import('./results.ts');
const { work, after10, after50 } = await measureResults();
report('ms of work in the longest frame while 300 ads scroll past', Math.round(work), 'at most 50');
report('ms of work for one more page after 10 pages', Math.round(after10), 'the same after 50');
report('ms of work for one more page after 50 pages', Math.round(after50), 'the same after 10');

await app.close();
