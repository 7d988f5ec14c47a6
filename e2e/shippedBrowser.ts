import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, mkdtempSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const home = join(import.meta.dirname, '../node_modules/.cache/browser');
const start = `#!/bin/sh
export LD_LIBRARY_PATH="${home}/al2023/lib" FONTCONFIG_PATH="${home}/fonts"
exec "${home}/chromium" "$@"
`;

/** Unpacks beside its place and moves there, so that a run cut short, or one at the same time, leaves no half browser. */
function unpack() {
  mkdirSync(dirname(home), { recursive: true });
  const fresh = mkdtempSync(`${home}-`);
  const code = "import('@sparticuz/chromium').then(({ default: chromium }) => chromium.executablePath())";
  // The package unpacks into TMPDIR, and adds what a bare machine lacks where it finds this runtime.
  const env = { ...process.env, TMPDIR: fresh, AWS_LAMBDA_JS_RUNTIME: 'nodejs22.x' };
  const { status } = spawnSync(process.execPath, ['-e', code], { cwd: import.meta.dirname, env, stdio: 'inherit' });
  if (status !== 0) throw new Error('The browser could not be unpacked.');
  const fonts = join(fresh, 'fonts/fonts.conf');
  writeFileSync(fonts, readFileSync(fonts, 'utf8').replaceAll('/tmp/', `${home}/`));
  writeFileSync(join(fresh, 'start'), start, { mode: 0o755 });
  try {
    renameSync(fresh, home);
  } catch {
    rmSync(fresh, { recursive: true });
  }
}

/** The browser that an npm package ships for Linux, with the libraries and fonts that it needs. */
export function shippedBrowser(): string {
  if (!existsSync(home)) unpack();
  return join(home, 'start');
}
