/** A phone number without its blanks. */
export const despacedNumber = (text: string | null | undefined): string => (text ?? '').replaceAll(' ', '').trim();

/** "1KB", "2MB": whole numbers, rounded down. */
export function bytesToHumanReadable(bytes: number): string {
  if (bytes < 1000) return `${bytes}B`;
  const kilobytes = Math.floor(bytes / 1000);
  return kilobytes < 1000 ? `${kilobytes}KB` : `${Math.floor(kilobytes / 1000)}MB`;
}

/** "1234567" as "1,234,567", for digits of any script. */
export function inThousands(digits: string) {
  const groups = digits.padStart(Math.ceil(digits.length / 3) * 3).match(/.{3}/g) ?? [];
  return groups.join(',').trimStart();
}
