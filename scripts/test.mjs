/**
 * `npm test`: everything. `npm test -- unit` (or types, lint, components, phone, iphone, e2e) runs one part; what follows
 * the part's name goes to its runner: `npm test -- phone home`.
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
  types: ['node_modules/typescript/bin/tsc', '--noEmit'],
  lint: ['node_modules/@biomejs/biome/bin/biome', 'check', '--error-on-warnings'],
  unit: vitest,
  components: ['node_modules/jest/bin/jest.js', '--json', `--outputFile=${report}`],
  phone: [...vitest, '--config', 'phone/vitest.config.mts'],
  iphone: [...vitest, '--config', 'phone/vitest.config.mts'],
  e2e: [...vitest, '--config', 'e2e/vitest.config.mts'],
};

/** The journeys of both phones are the same; this says whose bundle runs them. */
const settings = { phone: { PHONE_OS: 'android' }, iphone: { PHONE_OS: 'ios' } };

const run = (args, env) =>
  new Promise((resolve) => {
    spawn(process.execPath, args, { cwd: root, stdio: 'inherit', env: { ...process.env, ...env } }).on('exit', (code) =>
      resolve(code === 0),
    );
  });

/** Vitest and Jest write the same report; a runner that wrote none, or failed outside its tests, counts as one failure. */
function count(ok) {
  try {
    const { numPassedTests: passed, numFailedTests: failed } = JSON.parse(readFileSync(report, 'utf8'));
    return { passed, failed: failed || (ok ? 0 : 1) };
  } catch {
    return ok ? { passed: 1, failed: 0 } : { passed: 0, failed: 1 };
  }
}

const [only, ...more] = process.argv.slice(2);
if (only && !parts[only]) {
  console.error(`No part "${only}": there are ${Object.keys(parts).join(', ')}.`);
  process.exit(2);
}

const total = { passed: 0, failed: 0 };
for (const [name, args] of Object.entries(parts)) {
  if (only && name !== only) continue;
  console.log(`\n== ${name}`);
  const { passed, failed } = count(await run([...args, ...more], settings[name]));
  rmSync(report, { force: true });
  total.passed += passed;
  total.failed += failed;
}
console.log(`\n${total.passed} passed, ${total.failed} failed`);
process.exitCode = total.failed ? 1 : 0;
