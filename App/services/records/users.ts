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

const user = record({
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
  /** The same user on the newer back ends. */
  zelnext_user_id: id,
  roles: either(list(text), byKey(text)),
  subscription: value,
  subscription_type: text,
});
/** The signed-in user, as the main site sends it; `subscriptionTypeId` comes from the rewards service. */
export interface UserRecord extends Partial<Read<typeof user>> {
  subscriptionTypeId?: number;
}

/** An empty token would sign out whoever gets it. */
const token: Reader<string> = (sent) => text(sent) || undefined;

/** The answer to a sign-in or registration; `expiry` is in Unix seconds. */
export const session = record({ token: needed(token), user: needed(user), expiry: number });
export type AuthSessionResponse = Read<typeof session>;

export const renewedToken = record({ token: needed(token), expiry: number });

export const profile = record({ status: said, message: text, user });

/** Only the number 0 says no. */
export const notificationSetting = record({ send_notification: value });
