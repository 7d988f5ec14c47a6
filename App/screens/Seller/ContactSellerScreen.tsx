/*
 * Lists the ways to reach a seller, each as a row that opens the matching app and logs the tap.
 * The rows come from one array, which keeps the label, icon, text and action of each together. A
 * tap is reported twice, as an analytics record sent to the store and through the seller action
 * logger. Unless the ad is a job, advice with a link about avoiding scams follows the rows.
 */
import { ScrollView, View } from 'react-native';
import { ColoredButton } from '@/components/buttons/ColoredButton';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { SettingCardView } from '@/components/listRows/SettingCardView';
import { ScreenLayout } from '@/components/ScreenLayout';
import { TextDefault } from '@/components/typography/TextDefault';
import { ANALYTICS_EVENT_PARAM, ANALYTICS_NAVIGATION } from '@/config/AnalyticsConstants';
import { ICON_TYPES } from '@/config/CommonEnums';
import { AVOIDING_SCAM } from '@/config/WebLinks';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { isRTL } from '@/platform/flags';
import { ZelAnalyticsActions } from '@/store/analytics/slice';
import { UserInfoSelector } from '@/store/auth/selectors';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { scaleByFontScale } from '@/theme/scaleByFontScale';
import { showAlertAsFlashMessage } from '@/utils/alertRequest';
import { zelAnalytics } from '@/utils/analytics';
import { callUser, emailUser, openLink, smsUser } from '@/utils/linkOpeners';
import { useSellerActionLogger } from './useSellerActionLogger';

/**
 * These values identify the rows as React keys and are also what analytics receives, so they must
 * differ from each other.
 */
const { CALL, SMS, EMAIL } = ANALYTICS_EVENT_PARAM;

/** Keeps phone numbers and email addresses left-to-right within Arabic text. */
const forceLeftToRight = (text: string) => (isRTL && text ? `\u2066${text}\u2069` : text);

export default function ContactSellerScreen({ route: { params } }: ScreenProps<'ContactSellerScreen'>) {
  // The defaults let the screen render without parameters. The rows don't depend on the contact
  // data: without a phone number, the call and text rows are still there, with nothing on their
  // right side.
  const { phone = '', email = '', isJob = false, sellerId = '', itemId = '', itemType = '' } = params ?? {};
  const dispatch = useAppDispatch();
  const userId = useAppSelector((state) => UserInfoSelector(state).userInfo?.uid);
  const logAction = useSellerActionLogger(sellerId);
  const styles = useStyle();

  // `as const` keeps the literal types, so that `kind` is limited to the three values above and
  // the translation keys built from `text` can be checked by the compiler.
  const contacts = [
    {
      kind: CALL,
      text: 'call',
      icon: 'phone_outline',
      contactText: phone,
      open: () => callUser(phone, showAlertAsFlashMessage),
    },
    { kind: SMS, text: 'text', icon: 'sms', contactText: phone, open: () => smsUser(phone, showAlertAsFlashMessage) },
    {
      kind: EMAIL,
      text: 'email',
      icon: 'email',
      contactText: email,
      // Spaces around the address are removed only for the email app. The row shows the address as
      // it was received.
      open: () => emailUser(email.trim(), showAlertAsFlashMessage),
    },
  ] as const;
  /** Logs that the user tried to call, text or email the seller, even if no app could be opened. */
  const logContact = (kind: (typeof contacts)[number]['kind']) => {
    const screen = ANALYTICS_NAVIGATION.ContactSellerScreen;
    // Ids can be numbers, so they are converted to strings for the record. A user without a `uid`
    // is recorded as an empty string, not as "undefined".
    const record = zelAnalytics(kind, String(userId ?? ''), String(itemId), itemType, screen, String(sellerId));
    dispatch(ZelAnalyticsActions.zelAnalyticsRequest(record));
    // Only the first letter changes: a kind "abc" would be logged as "Abc".
    const capitalizedKind = kind.charAt(0).toUpperCase() + kind.slice(1);
    logAction(capitalizedKind);
  };
  return (
    <ScreenLayout header={{ headerTitle: t('contactSellerScreen:headerTitle') }}>
      <ScrollView>
        {contacts.map(({ kind, text, icon, contactText, open }) => (
          <View key={kind}>
            <SettingCardView
              title={t(`contactSellerScreen:${text}`)}
              leftIcon={{ iconType: ICON_TYPES.Custom, iconName: icon, iconColor: styles.icon.color }}
              rightText={forceLeftToRight(contactText)}
              action={() => {
                // The result isn't awaited, so the tap is logged right away and not only after the
                // user has returned from the other app.
                open();
                logContact(kind);
              }}
            />
            <View style={styles.line} />
          </View>
        ))}
        {!isJob && (
          <View style={styles.advice}>
            <TextDefault small center style={styles.icon}>
              {`${t('contactSellerScreen:instruction1')} ${t('contactSellerScreen:instruction2')}`}
            </TextDefault>
            <ColoredButton
              title={t('detailedScreen:readMore')}
              onPress={() => openLink(AVOIDING_SCAM, showAlertAsFlashMessage)}
              viewProps={styles.readMore}
            />
          </View>
        )}
      </ScrollView>
    </ScreenLayout>
  );
}

/**
 * `icon` has two uses: the rows read its colour for their icons, and the advice text takes it as
 * its style. A change here affects both.
 */
const useStyle = createStyleHook(({ colors }) => ({
  icon: { color: colors.lightFontColor },
  line: { height: Metrics.thinHorizontalLineHeight, marginStart: 58, backgroundColor: colors.horizontalLineSame },
  advice: { alignItems: 'center', gap: 15, ...Alignment.PxLarge },
  readMore: { height: scaleByFontScale(35), borderRadius: 5 },
}));
