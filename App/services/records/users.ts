import {
  array,
  type Infer,
  id,
  number,
  object,
  oneOf,
  record,
  required,
  type Schema,
  string,
  stringOrNumber,
  successFlagSchema,
  union,
} from './schema';

const userFields = {
  uid: id,
  name: string,
  mail: string,
  phone: string,
  picture: string,
  created: stringOrNumber,
  birthday: string,
  gender: id,
  nationality_id: id,
  nationality_name: string,
  user_verified: oneOf('Yes', 'No'),
  /** The user's id on all back ends other than the main site. */
  zelnext_user_id: id,
  roles: union(array(string), record(string)),
  subscription: stringOrNumber,
  subscription_type: string,
};
const userSchema = object({ ...userFields, uid: required(id) });

/**
 * The signed-in user. All fields come from the main site, except for `subscriptionTypeId` from the rewards service.
 * No field is required: without this record, the app would start signed out.
 */
export const userRecordSchema = object({ ...userFields, subscriptionTypeId: number });
export type UserRecord = Infer<typeof userRecordSchema>;

/** Rejects an empty token, because storing it would sign out the user. */
const tokenSchema: Schema<string> = (input) => string(input) || undefined;

/** Response to a sign-in or registration. `expiry` is the Unix time in seconds when the token expires. */
export const sessionSchema = object({ token: required(tokenSchema), user: required(userSchema), expiry: number });
export type AuthSessionResponse = Infer<typeof sessionSchema>;

export const renewedTokenSchema = object({ token: required(tokenSchema), expiry: number });

export const profileSchema = object({ status: successFlagSchema, message: string, user: userSchema });

/** Notifications are off only if `send_notification` is the number 0. */
export const notificationSettingSchema = object({ send_notification: stringOrNumber });
