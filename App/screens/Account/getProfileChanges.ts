import { platformName } from '@/platform/flags';
import type { Id } from '@/services/records/schema';
import type { UserRecord } from '@/services/records/users';
import type { ProfileUpdatePayload } from '@/store/auth/slice';

type ProfileForm = {
  password: string;
  phone: string;
  mail: string;
  birthday: string;
  gender?: string;
  nationality: Id;
  picture_fid?: Id;
};

/**
 * Returns the form values that differ from the user's record, or undefined if there are none. An empty form value also
 * counts as a change if the record doesn't contain the field. An undefined form value means "unchanged".
 */
export function getProfileChanges(user: UserRecord, form: ProfileForm): ProfileUpdatePayload | undefined {
  const currentValues: Record<string, unknown> = {
    ...user,
    nationality: user.nationality_id,
    // The record contains no password. If the field is still empty, the user doesn't want to change it.
    password: '',
  };
  const changes = Object.entries(form).filter(
    ([field, value]) => value !== undefined && value !== currentValues[field],
  );
  if (!changes.length) return undefined;
  return { ...Object.fromEntries(changes), user_id: user.uid ?? '', device_type: platformName };
}
