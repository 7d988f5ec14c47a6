import type { PickedDocument } from '@/platform/documentPicker';
import type { FormFile } from '@/services/records/posting';

export const MAX_REPORT_FILES = 5;
const MAX_FILE_SIZE = 10 * 1024 * 1024;

/** A document of an ad. It has an `id` once the back end has stored it. */
export type ReportFileRecord = FormFile & { label: string; size: number; uri: string; type: string };

const isTooBig = ({ size }: PickedDocument) => (size || 0) > MAX_FILE_SIZE;

export function addPickedReportFiles(current: readonly FormFile[], picked: readonly PickedDocument[]) {
  const labels = new Set(current.map(({ label }) => label));
  const newDocuments = picked.filter((file) => !isTooBig(file) && !labels.has(file.name));
  const added = newDocuments
    .slice(0, Math.max(0, MAX_REPORT_FILES - current.length))
    .map(({ name = '', size = 0, uri = '', type = '' }): ReportFileRecord => ({ label: name, size, uri, type }));
  return { reports: [...current, ...added], hasOversizedFile: picked.some(isTooBig) };
}
