import { platformName } from '@/platform/flags';
import type { Id } from '@/services/records/schema';
import type { UserRecord } from '@/services/records/users';
import type { ProfileUpdatePayload } from '@/store/auth/slice';

type ProfileForm = {
  password: string;
  phone: string;
  mail: string;
  birthday: string;
  gender?: Id;
  nationality: Id;
  picture_fid?: Id;
};

/**
 * Returns the form values that differ from the user's record, or undefined if there are none. An empty form value also
 * counts as a change if the record doesn't contain the field.
 */
export function getProfileChanges(user: UserRecord, form: ProfileForm): ProfileUpdatePayload | undefined {
  const currentValues: Record<string, unknown> = { ...user, nationality: user.nationality_id, password: '' };
  const changes = Object.entries({ ...form, gender: form.gender && String(form.gender) }).filter(
    ([field, value]) => value !== undefined && value !== currentValues[field],
  );
  if (!changes.length) return undefined;
  return { ...Object.fromEntries(changes), user_id: user.uid ?? '', device_type: platformName };
}
