export const despacedNumber = (text: string | null | undefined): string => (text ?? '').replaceAll(' ', '').trim();

export function bytesToHumanReadable(bytes: number): string {
  if (bytes < 1000) return `${bytes}B`;
  const kilobytes = Math.floor(bytes / 1000);
  return kilobytes < 1000 ? `${kilobytes}KB` : `${Math.floor(kilobytes / 1000)}MB`;
}

/** Adds thousands separators: "1234567" becomes "1,234,567". Also supports Arabic-Indic digits. */
export function groupThousands(digits: string) {
  // Add spaces at the start, so that the text divides into groups of three.
  const paddedDigits = digits.padStart(Math.ceil(digits.length / 3) * 3);
  const groups = paddedDigits.match(/.{3}/g) ?? [];
  return groups.join(',').trimStart();
}
