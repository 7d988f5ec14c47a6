/**
 * `npm test` runs all tests, and `npm test -- unit` one part of them: types, lint, unit, components, phone, iphone or
 * e2e. Further arguments are passed to the test runner, as in `npm test -- phone home`.
 */
import { spawn } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { installPackages, root } from './install.mjs';

installPackages();

const report = join(tmpdir(), `zellora-tests-${process.pid}.json`);
const vitest = [
  'node_modules/vitest/vitest.mjs',
  'run',
  '--reporter=default',
  '--reporter=json',
  `--outputFile=${report}`,
];
const parts = {
  // TypeScript 7 is much faster, but has no API. Tools that need one use version 6, the package `typescript`.
  types: ['node_modules/typescript-native/bin/tsc', '--noEmit'],
  lint: ['node_modules/@biomejs/biome/bin/biome', 'check', '--error-on-warnings'],
  unit: vitest,
  components: ['node_modules/jest/bin/jest.js', '--json', `--outputFile=${report}`],
  phone: [...vitest, '--config', 'phone/vitest.config.mts'],
  iphone: [...vitest, '--config', 'phone/vitest.config.mts'],
  e2e: [...vitest, '--config', 'e2e/vitest.config.mts'],
};

/** Both parts run the same journeys, but on different bundles. */
const environments = { phone: { PHONE_OS: 'android' }, iphone: { PHONE_OS: 'ios' } };

/** Runs a Node script, and returns whether it has succeeded. */
const run = (args, env) =>
  new Promise((resolve) => {
    const child = spawn(process.execPath, args, { cwd: root, stdio: 'inherit', env: { ...process.env, ...env } });
    child.on('exit', (code) => resolve(code === 0));
  });

/**
 * Reads the number of passed and failed tests from the report of Vitest or Jest. If there is no report, or the runner
 * failed outside its tests, the run counts as one test.
 */
function readResults(hasSucceeded) {
  try {
    const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(report, 'utf8'));
    const hasFailedOutsideTests = !hasSucceeded && numFailedTests === 0;
    return { passed: numPassedTests, failed: hasFailedOutsideTests ? 1 : numFailedTests };
  } catch {
    return hasSucceeded ? { passed: 1, failed: 0 } : { passed: 0, failed: 1 };
  }
}

const [selectedPart, ...runnerArgs] = process.argv.slice(2);
if (selectedPart && !parts[selectedPart]) {
  console.error(`No part "${selectedPart}": there are ${Object.keys(parts).join(', ')}.`);
  process.exit(2);
}

const total = { passed: 0, failed: 0 };
for (const [name, args] of Object.entries(parts)) {
  if (selectedPart && name !== selectedPart) continue;
  console.log(`\n== ${name}`);
  const { passed, failed } = readResults(await run([...args, ...runnerArgs], environments[name]));
  rmSync(report, { force: true });
  total.passed += passed;
  total.failed += failed;
}
console.log(`\n${total.passed} passed, ${total.failed} failed`);
process.exitCode = total.failed ? 1 : 0;
