import { __ANDROID__ } from '@/platform/flags';
import { SUPPORT_EMAIL, ZELLORA_WEB } from './settings';

export { ZELLORA_WEB };
export const TERMS_LINK = `${ZELLORA_WEB}terms-of-use`;
export const PRIVACY_LINK = `${ZELLORA_WEB}privacy-policy`;
export const AVOIDING_SCAM = `${ZELLORA_WEB}guidelines/avoidingscams`;
export const ZELLORA_TERM_PRIVACY = `${ZELLORA_WEB}guidelines/classifieds`;
export const RAFFLE_TERM_PRIVACY = `${ZELLORA_WEB}promotion/raffle/terms-and-conditions`;

const MAIL_SUBJECT = encodeURIComponent(`${__ANDROID__ ? 'android' : 'iPhone'} app support request`);

/** The mail to support that the settings screen starts. */
export const EMAIL_LINK = () => `mailto:${SUPPORT_EMAIL}${__ANDROID__ ? '?subject=' : '?cc=&subject='}${MAIL_SUBJECT}`;
