import { __ANDROID__ } from '@/platform/flags';
import { BASE_PROPERTIES_WEB_URL, BASE_ZELNV_WEB_URL, REWARDS_WEB_URL, SUPPORT_EMAIL, ZELLORA_WEB } from './settings';

export { ZELLORA_WEB };
export const TERMS_LINK = `${ZELLORA_WEB}terms-of-use`;
export const PRIVACY_LINK = `${ZELLORA_WEB}privacy-policy`;
export const AVOIDING_SCAM = `${ZELLORA_WEB}guidelines/avoidingscams`;
export const ZELLORA_TERM_PRIVACY = `${ZELLORA_WEB}guidelines/classifieds`;
export const RAFFLE_TERM_PRIVACY = `${ZELLORA_WEB}promotion/raffle/terms-and-conditions`;

const MAIL_SUBJECT = encodeURIComponent(`${__ANDROID__ ? 'android' : 'iPhone'} app support request`);

/** Link that opens an email to the support team. On iOS, it also contains an empty "cc" field. */
export function EMAIL_LINK() {
  const ccField = __ANDROID__ ? '' : 'cc=&';
  return `mailto:${SUPPORT_EMAIL}?${ccField}subject=${MAIL_SUBJECT}`;
}

/** Returns the host of a URL without "www.", because a web site may have both names. */
const getHost = (address: string) => {
  try {
    return new URL(address).host.replace(/^www\./, '');
  } catch {
    return '';
  }
};

/** URL of an ad's page on a web site. Back ends may send the path without the leading "/". */
export const getWebPageUrl = (site: string, path = '') => (path ? `${site}/${path.replace(/^\/+/, '')}` : site);

const webSites = [ZELLORA_WEB, BASE_ZELNV_WEB_URL, BASE_PROPERTIES_WEB_URL, REWARDS_WEB_URL];

export function isZelloraUrl(address: string) {
  const host = getHost(address);
  return host !== '' && webSites.some((site) => getHost(site) === host);
}
