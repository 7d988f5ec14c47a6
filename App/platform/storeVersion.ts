import { applicationId } from './applicationId';
import { device } from './device';
import { __iOS__ } from './flags';

/** `isNeeded` says that the platform's store offers a newer version than the one installed. */
export type StoreVersion = { isNeeded: boolean; storeUrl: string };

/** Rejects when the store does not answer. */
export type CheckStoreVersion = () => Promise<StoreVersion>;

async function appStore() {
  const reply = await fetch(`https://itunes.apple.com/lookup?country=qa&bundleId=${applicationId()}`);
  const { results } = (await reply.json()) as { results: { version: string; trackViewUrl: string }[] };
  return { version: results[0]?.version, storeUrl: results[0]?.trackViewUrl ?? '' };
}

/** Google offers no look-up service; the page holds the version as [[["1.2.3"]]. */
async function playStore() {
  const storeUrl = `https://play.google.com/store/apps/details?id=${applicationId()}`;
  const page = await (await fetch(`${storeUrl}&hl=en`)).text();
  return { version: page.match(/\[\[\["(\d+(?:\.\d+)+)"\]\]/)?.[1], storeUrl };
}

/** Compares number by number: "1.10" is newer than "1.9.3". */
function isNewer(offered: string, installed: string): boolean {
  const installedParts = installed.split('.').map(Number);
  for (const [place, part] of offered.split('.').entries()) {
    const difference = Number(part) - (installedParts[place] ?? 0);
    if (difference) return difference > 0;
  }
  return false;
}

export const checkStoreVersion: CheckStoreVersion = async () => {
  const { version, storeUrl } = await (__iOS__ ? appStore() : playStore());
  return { isNeeded: version !== undefined && isNewer(version, device.appVersion()), storeUrl };
};
