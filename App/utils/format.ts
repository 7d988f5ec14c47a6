/** A phone number without its blanks. */
export const despacedNumber = (text: string | null | undefined): string => (text ?? '').replaceAll(' ', '').trim();

/** "1KB", "2MB": whole numbers, rounded down. */
export function bytesToHumanReadable(bytes: number): string {
  if (bytes < 1000) return `${bytes}B`;
  const kilobytes = Math.floor(bytes / 1000);
  return kilobytes < 1000 ? `${kilobytes}KB` : `${Math.floor(kilobytes / 1000)}MB`;
}
