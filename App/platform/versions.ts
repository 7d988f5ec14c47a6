/** Compares number by number: "1.10" is newer than "1.9.3". */
export function isNewer(offered: string, installed: string): boolean {
  const installedParts = installed.split('.').map(Number);
  for (const [place, part] of offered.split('.').entries()) {
    const difference = Number(part) - (installedParts[place] ?? 0);
    if (difference) return difference > 0;
  }
  return false;
}
