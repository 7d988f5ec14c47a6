import { platformName } from '@/platform/flags';
import type { Id } from '@/services/records/readers';
import type { UserRecord } from '@/services/records/users';
import type { ProfileUpdatePayload } from '@/store/auth/slice';

type Candidate = {
  password: string;
  phone: string;
  mail: string;
  birthday: string;
  gender?: Id;
  nationality: Id;
  picture_fid?: Id;
};

/**
 * What the form says that the record does not, or nothing. The main site has always been told of an empty field where
 * the record has none.
 */
export function profileChanges(user: UserRecord, form: Candidate): ProfileUpdatePayload | undefined {
  const known: Record<string, unknown> = { ...user, nationality: user.nationality_id, password: '' };
  const changes = Object.entries({ ...form, gender: form.gender && String(form.gender) }).filter(
    ([field, value]) => value !== undefined && value !== known[field],
  );
  if (!changes.length) return undefined;
  return { ...Object.fromEntries(changes), user_id: user.uid ?? '', device_type: platformName };
}
