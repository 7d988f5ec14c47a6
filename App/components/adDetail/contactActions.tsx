import type { ReactNode } from 'react';
import { CallFilled } from '@/components/icons/CallFilled';
import { TabChat } from '@/components/icons/TabChat';
import type { IconProps } from '@/components/icons/VectorIcon';
import { ANALYTICS_EVENT, ANALYTICS_NAVIGATION } from '@/config/AnalyticsConstants';
import { ANALYTIC_TYPE, ANALYTICS_LEAD, ICON_TYPES } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { ZELLORA_WEB } from '@/config/WebLinks';
import type { TextKey } from '@/i18n/texts';
import { t } from '@/i18n/translate';
import { logAdEvent } from '@/services/logAdEvent';
import { getStore } from '@/services/storeHolder';
import { ZelAnalyticsActions } from '@/store/analytics/slice';
import { COLORS } from '@/theme/colors';
import { showAlertAsFlashMessage } from '@/utils/alertRequest';
import { type AnalyticsRecordType, firebaseAnalyticsEvent, zelAnalytics } from '@/utils/analytics';
import { despacedNumber } from '@/utils/format';
import { callUser, emailUser, openLink, openWhatsapp, smsUser } from '@/utils/linkOpeners';
import type { AdPageModel } from './AdPageModel';
import type { PhoneOption } from './PhoneSelectionModal';

export type Medium = Exclude<AnalyticsRecordType, 'impression' | 'view'>;

interface ContactMethod {
  label: TextKey;
  image?: ReactNode;
  /** Name of a glyph in the app's icon font, used if there is no `image`. */
  icon?: string;
  /** Icon beside each phone number if the seller has several. */
  numberIcon?: IconProps;
  /** Name of the medium in analytics events. */
  event: string;
  open: (target: string, ad: AdPageModel) => unknown;
}

const webSiteHost = ZELLORA_WEB.replace(/^https?:\/\//, '').replace(/\/.*$/, '');

/** Text that is filled in for the user: a request for more information about the ad, with the ad's URL. */
function createMessage({ backEnd, url }: AdPageModel) {
  const adOrOffer = t(backEnd === 'rewards' ? 'common:offer' : 'common:ad');
  return `${t('common:chatMessage', { ad: adOrOffer, webSite: webSiteHost })} ${url}`;
}

const CONTACT_METHODS: Record<Medium, ContactMethod> = {
  sms: {
    label: 'bottomTabs:sms',
    image: <TabChat color={COLORS.white} />,
    numberIcon: { iconType: ICON_TYPES.Ionicons, iconName: 'chatbubble-outline' },
    event: 'Sms',
    // The space at the end separates the URL from what the user adds.
    open: (target, ad) => smsUser(target, showAlertAsFlashMessage, `${createMessage(ad)} `),
  },
  call: {
    label: 'bottomTabs:call',
    image: <CallFilled color={COLORS.white} />,
    numberIcon: { iconName: 'phone_outline' },
    event: 'Call',
    open: (target) => callUser(target, showAlertAsFlashMessage),
  },
  whatsapp: {
    label: 'bottomTabs:whatsApp',
    icon: 'ic-whatsapp',
    numberIcon: { iconName: 'ic-whatsapp' },
    event: 'Whatsapp',
    open: (target, ad) => openWhatsapp(target, createMessage(ad), showAlertAsFlashMessage),
  },
  email: {
    label: 'bottomTabs:email',
    icon: 'email',
    event: 'Email',
    open: (target) => emailUser(target, showAlertAsFlashMessage),
  },
  apply: {
    label: 'bottomTabs:website',
    icon: 'external-link',
    event: 'Apply website',
    open: (target) => openLink(target, showAlertAsFlashMessage),
  },
};

const LEADS: Partial<Record<Medium, Record<'click' | 'reveal', (typeof ANALYTICS_LEAD)[keyof typeof ANALYTICS_LEAD]>>> =
  {
    sms: { click: ANALYTICS_LEAD.SMS_CLICK, reveal: ANALYTICS_LEAD.SMS_REVEAL },
    call: { click: ANALYTICS_LEAD.CALL_CLICK, reveal: ANALYTICS_LEAD.CALL_REVEAL },
    whatsapp: { click: ANALYTICS_LEAD.WHATSAPP_CLICK, reveal: ANALYTICS_LEAD.WHATSAPP_REVEAL },
  };

function reportLead({ backEnd, id }: AdPageModel, medium: Medium, step: 'click' | 'reveal', number?: string) {
  logAdEvent(backEnd, {
    type: ANALYTIC_TYPE.LEAD,
    lead: LEADS[medium]?.[step],
    url: NAVIGATION_SCREENS.detailedScreen,
    number: despacedNumber(number) || undefined,
    adId: Number(id),
  });
}

/** Opens the app or website for a contact medium. Analytics count every attempt, even if the app can't be opened. */
function contactSeller(ad: AdPageModel, medium: Medium, target?: string) {
  const { event, open } = CONTACT_METHODS[medium];
  void open(target ?? '', ad);
  if (ad.backEnd) {
    reportLead(ad, medium, 'click', target);
  } else {
    // Ads of the main site are counted by the in-house analytics.
    const adId = ad.id || '-';
    const adType = ad.type || '-';
    const sellerId = ad.seller.uid || '-';
    const screen = ANALYTICS_NAVIGATION.DetailedScreen;
    const record = zelAnalytics(medium, ad.viewerUid, adId, adType, screen, sellerId);
    getStore().dispatch(ZelAnalyticsActions.zelAnalyticsRequest(record));
  }
  firebaseAnalyticsEvent(ANALYTICS_EVENT.AD_CONTACT_MEDIUM, { contactMedium: event, ...ad.analytics });
}

/**
 * The contact buttons of an ad's page. If the seller has several phone numbers, a button calls `selectNumber` to let
 * the user choose one.
 */
export function getContactActions(ad: AdPageModel, selectNumber: (choices: readonly PhoneOption[]) => void) {
  return ad.contacts.map(({ medium, label, targets }, index) => {
    const { image, icon, numberIcon = {}, label: defaultLabel } = CONTACT_METHODS[medium];
    const action = () => {
      if (targets.length < 2) return contactSeller(ad, medium, targets[0]);
      // The user sees all numbers before selecting one.
      for (const number of targets) reportLead(ad, medium, 'reveal', number);
      selectNumber(
        targets.map((number) => ({
          label: number,
          iconProp: numberIcon,
          action: () => contactSeller(ad, medium, number),
        })),
      );
    };
    return { id: index, label: t(label ?? defaultLabel), customImage: image, icon, show: true, action };
  });
}
