import {
  byKey,
  either,
  id,
  list,
  needed,
  number,
  oneOf,
  type Read,
  type Reader,
  record,
  said,
  text,
  value,
} from './readers';

const userSchema = record({
  uid: needed(id),
  name: text,
  mail: text,
  phone: text,
  picture: text,
  created: value,
  birthday: text,
  gender: id,
  nationality_id: id,
  nationality_name: text,
  user_verified: oneOf('Yes', 'No'),
  /** The user's id on the newer back ends. */
  zelnext_user_id: id,
  roles: either(list(text), byKey(text)),
  subscription: value,
  subscription_type: text,
});
/** The signed-in user as sent by the main site; `subscriptionTypeId` is added from the rewards service. */
export interface UserRecord extends Partial<Read<typeof userSchema>> {
  subscriptionTypeId?: number;
}

/** Rejects an empty token, because storing it would sign out the user. */
const tokenSchema: Reader<string> = (input) => text(input) || undefined;

/** Response to a sign-in or registration; `expiry` is in Unix seconds. */
export const session = record({ token: needed(tokenSchema), user: needed(userSchema), expiry: number });
export type AuthSessionResponse = Read<typeof session>;

export const renewedToken = record({ token: needed(tokenSchema), expiry: number });

export const profile = record({ status: said, message: text, user: userSchema });

/** Notifications are off only if `send_notification` is the number 0. */
export const notificationSetting = record({ send_notification: value });
