import type { PickedDocument } from '@/platform/documentPicker';
import type { FormFile } from '@/services/records/posting';

export const MOST_REPORTS = 5;
const LARGEST = 10 * 1024 * 1024;

/** A document that goes with an ad; with an `id` its back end has it already. */
export type ReportFileRecord = FormFile & { label: string; size: number; uri: string; type: string };

const isTooBig = ({ size }: PickedDocument) => (size || 0) > LARGEST;

/** The held documents and those of the picked ones that fit: not too big, not too many, none twice. */
export function withReports(held: readonly FormFile[], picked: readonly PickedDocument[]) {
  const labels = new Set(held.map(({ label }) => label));
  const fresh = picked.filter((file) => !isTooBig(file) && !labels.has(file.name));
  const added = fresh
    .slice(0, Math.max(0, MOST_REPORTS - held.length))
    .map(({ name = '', size = 0, uri = '', type = '' }): ReportFileRecord => ({ label: name, size, uri, type }));
  return { reports: [...held, ...added], someTooBig: picked.some(isTooBig) };
}
