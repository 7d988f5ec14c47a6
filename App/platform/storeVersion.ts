import { applicationId } from './applicationId';
import { device } from './device';
import { __iOS__ } from './flags';

/** `isNeeded` is true if the app store has a newer version than the installed one. */
export type AppUpdate = { isNeeded: boolean; storeUrl: string };

export type CheckStoreVersion = () => Promise<AppUpdate>;

async function fetchAppStoreVersion() {
  const response = await fetch(`https://itunes.apple.com/lookup?country=qa&bundleId=${applicationId()}`);
  const { results } = (await response.json()) as { results: { version: string; trackViewUrl: string }[] };
  const [app] = results;
  return { version: app?.version, storeUrl: app?.trackViewUrl ?? '' };
}

/** Google Play has no API for an app's version, but the app's web page contains it in the form `[[["1.2.3"]]`. */
async function fetchPlayStoreVersion() {
  const storeUrl = `https://play.google.com/store/apps/details?id=${applicationId()}`;
  const page = await (await fetch(`${storeUrl}&hl=en`)).text();
  const [, version] = page.match(/\[\[\["(\d+(?:\.\d+)+)"\]\]/) ?? [];
  return { version, storeUrl };
}

/** Compares the parts as numbers: "1.10" is newer than "1.9.3". */
function isNewer(offered: string, installed: string): boolean {
  const installedParts = installed.split('.').map(Number);
  for (const [index, part] of offered.split('.').entries()) {
    const difference = Number(part) - (installedParts[index] ?? 0);
    if (difference) return difference > 0;
  }
  return false;
}

export const checkStoreVersion: CheckStoreVersion = async () => {
  const { version, storeUrl } = await (__iOS__ ? fetchAppStoreVersion() : fetchPlayStoreVersion());
  return { isNeeded: version !== undefined && isNewer(version, device.appVersion()), storeUrl };
};
