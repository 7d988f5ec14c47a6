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
import { getStore } from '@/services/storeHolder';
import { tellSharedService } from '@/services/tellSharedService';
import { ZelAnalyticsActions } from '@/store/analytics/slice';
import { COLORS } from '@/theme/colors';
import { flashAlert } from '@/utils/alertRequest';
import { type AnalyticsRecordType, firebaseAnalyticsEvent, zelAnalytics } from '@/utils/analytics';
import { despacedNumber } from '@/utils/format';
import { callUser, emailUser, openLink, openWhatsapp, smsUser } from '@/utils/linkOpeners';
import type { AdPageModel } from './AdPageModel';
import type { PhoneChoice } from './PhoneSelectionModal';

export type Medium = Exclude<AnalyticsRecordType, 'impression' | 'view'>;

interface Way {
  label: TextKey;
  /** What stands on the button. */
  image?: ReactNode;
  icon?: string;
  /** What stands beside each number where there are several. */
  choiceIcon?: IconProps;
  /** The word for it in events. */
  event: string;
  open: (to: string, ad: AdPageModel) => unknown;
}

const host = ZELLORA_WEB.replace(/^https?:\/\//, '').replace(/\/.*$/, '');
const greeting = ({ backEnd, url }: AdPageModel) =>
  `${t('common:chatMessage', { ad: t(backEnd === 'rewards' ? 'common:offer' : 'common:ad'), webSite: host })} ${url}`;

/** The ways to reach a seller. */
const WAYS: Record<Medium, Way> = {
  sms: {
    label: 'bottomTabs:sms',
    image: <TabChat color={COLORS.white} />,
    choiceIcon: { iconType: ICON_TYPES.Ionicons, iconName: 'chatbubble-outline' },
    event: 'Sms',
    open: (to, ad) => smsUser(to, flashAlert, `${greeting(ad)} `),
  },
  call: {
    label: 'bottomTabs:call',
    image: <CallFilled color={COLORS.white} />,
    choiceIcon: { iconName: 'phone_outline' },
    event: 'Call',
    open: (to) => callUser(to, flashAlert),
  },
  whatsapp: {
    label: 'bottomTabs:whatsApp',
    icon: 'ic-whatsapp',
    choiceIcon: { iconName: 'ic-whatsapp' },
    event: 'Whatsapp',
    open: (to, ad) => openWhatsapp(to, greeting(ad), flashAlert),
  },
  email: { label: 'bottomTabs:email', icon: 'email', event: 'Email', open: (to) => emailUser(to, flashAlert) },
  apply: {
    label: 'bottomTabs:website',
    icon: 'external-link',
    event: 'Apply website',
    open: (to) => openLink(to, flashAlert),
  },
};

const LEADS: Partial<Record<Medium, Record<'click' | 'reveal', (typeof ANALYTICS_LEAD)[keyof typeof ANALYTICS_LEAD]>>> =
  {
    sms: { click: ANALYTICS_LEAD.SMS_CLICK, reveal: ANALYTICS_LEAD.SMS_REVEAL },
    call: { click: ANALYTICS_LEAD.CALL_CLICK, reveal: ANALYTICS_LEAD.CALL_REVEAL },
    whatsapp: { click: ANALYTICS_LEAD.WHATSAPP_CLICK, reveal: ANALYTICS_LEAD.WHATSAPP_REVEAL },
  };

function countLead({ backEnd, id }: AdPageModel, medium: Medium, step: 'click' | 'reveal', number?: string) {
  tellSharedService(backEnd, {
    type: ANALYTIC_TYPE.LEAD,
    lead: LEADS[medium]?.[step],
    url: NAVIGATION_SCREENS.detailedScreen,
    number: despacedNumber(number) || undefined,
    adId: Number(id),
  });
}

/** Starts the phone's own app, and counts the contact without waiting for what becomes of it. */
function contact(ad: AdPageModel, medium: Medium, to?: string) {
  const { event, open } = WAYS[medium];
  void open(to ?? '', ad);
  if (ad.backEnd) countLead(ad, medium, 'click', to);
  else {
    const { uid = '' } = ad.seller;
    const screen = ANALYTICS_NAVIGATION.DetailedScreen;
    const record = zelAnalytics(medium, ad.viewer, ad.id || '-', ad.type || '-', screen, uid || '-');
    getStore().dispatch(ZelAnalyticsActions.zelAnalyticsRequest(record));
  }
  firebaseAnalyticsEvent(ANALYTICS_EVENT.AD_CONTACT_MEDIUM, { contactMedium: event, ...ad.analytics });
}

/** The buttons that reach an ad's seller. With several numbers the user is asked for one. */
export const contactActions = (ad: AdPageModel, choose: (choices: readonly PhoneChoice[]) => void) =>
  ad.contacts.map(({ medium, label, to }, id) => {
    const { image, icon, choiceIcon = {}, label: usual } = WAYS[medium];
    const action = () => {
      if (to.length < 2) return contact(ad, medium, to[0]);
      for (const number of to) countLead(ad, medium, 'reveal', number);
      choose(to.map((number) => ({ label: number, iconProp: choiceIcon, action: () => contact(ad, medium, number) })));
    };
    return { id, label: t(label ?? usual), customImage: image, icon, show: true, action };
  });
