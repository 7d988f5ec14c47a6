import { __ANDROID__ } from '@/platform/flags';
import { BASE_PROPERTIES_WEB_URL, BASE_ZELNV_WEB_URL, REWARDS_WEB_URL, SUPPORT_EMAIL, ZELLORA_WEB } from './settings';

export { ZELLORA_WEB };
export const TERMS_LINK = `${ZELLORA_WEB}terms-of-use`;
export const PRIVACY_LINK = `${ZELLORA_WEB}privacy-policy`;
export const AVOIDING_SCAM = `${ZELLORA_WEB}guidelines/avoidingscams`;
export const ZELLORA_TERM_PRIVACY = `${ZELLORA_WEB}guidelines/classifieds`;
export const RAFFLE_TERM_PRIVACY = `${ZELLORA_WEB}promotion/raffle/terms-and-conditions`;

const MAIL_SUBJECT = encodeURIComponent(`${__ANDROID__ ? 'android' : 'iPhone'} app support request`);

/** The mail to support that the settings screen starts. */
export const EMAIL_LINK = () => `mailto:${SUPPORT_EMAIL}${__ANDROID__ ? '?subject=' : '?cc=&subject='}${MAIL_SUBJECT}`;

/** A site answers under its name with and without "www.", and may send readers from one to the other. */
const hostOf = (address: string) => {
  try {
    return new URL(address).host.replace(/^www\./, '');
  } catch {
    return '';
  }
};

/** The page of an ad or an offer on a web site, whose back end may leave out the "/" before its path. */
export const webPage = (site: string, path = '') => (path ? `${site}/${path.replace(/^\/+/, '')}` : site);

const webSites = [ZELLORA_WEB, BASE_ZELNV_WEB_URL, BASE_PROPERTIES_WEB_URL, REWARDS_WEB_URL];

/** Whether a page lies on one of the app's own web sites. */
export function isOwnPage(address: string) {
  const host = hostOf(address);
  return host !== '' && webSites.some((site) => hostOf(site) === host);
}
