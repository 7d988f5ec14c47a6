import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { LinkButton } from '@/components/buttons/LinkButton';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { UnVerified, Verified } from '@/components/icons/Verified';
import { Avatar } from '@/components/images/Avatar';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import { UserInfoSelector } from '@/store/auth/selectors';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { REWARDS_SUBSCRIPTION_STATUS, REWARDS_SUBSCRIPTION_TYPE_ID } from '../config/RewardsConstants';
import { useExclusiveTask } from '../hooks/useExclusiveTask';
import { getCustomerPlan, type RewardsDashboardSummary } from '../store/OffersApi';
import { hasPaidPlan, openSubscriptionScreen } from '../utils/openSubscriptionScreen';
import { reformatIsoDate } from '../utils/reformatDates';

const { ACTIVE, EXPIRED } = REWARDS_SUBSCRIPTION_STATUS;

type Props = {
  summary?: RewardsDashboardSummary;
  setSummary: (summary: RewardsDashboardSummary) => void;
};

export function RewardsDashboard({ summary, setSummary }: Props) {
  const navigation = useNavigation();
  const styles = useStyle();
  const { userInfo } = useAppSelector(UserInfoSelector);
  const arePlansOnSale = useAppSelector((state) => state.auth.config.rewardSubscription);
  const { busy, run } = useExclusiveTask();

  const plan = getCustomerPlan(summary);
  const isExpired = plan?.status === EXPIRED;
  const isTrial = plan?.subscriptionTypeId === REWARDS_SUBSCRIPTION_TYPE_ID.TRIAL;
  const hasPaid = summary !== undefined && hasPaidPlan(summary);
  const isRunning = hasPaid || plan?.status === ACTIVE;
  const Badge = userInfo?.user_verified === 'Yes' ? Verified : UnVerified;
  const { rewardsPoints = 0, redemptionsOffers = 0 } = summary ?? {};
  return (
    <View style={styles.container}>
      <View style={styles.profile}>
        <View>
          <Avatar picture={userInfo?.picture} size={85} />
          <View style={styles.badge}>
            <Badge />
          </View>
        </View>
        <View style={styles.texts}>
          <TextDefault H5 semiBold forceRTL={false}>
            {userInfo?.name}
          </TextDefault>
          <View style={styles.plan}>
            {!!plan?.endDate && (isRunning || isExpired) && (
              <TextDefault description style={styles.mutedText}>
                {`${t(`RewardsHistoryScreen:${isExpired ? 'expiredOn' : 'expiresOn'}`)}  ${reformatIsoDate(plan.endDate)}`}
              </TextDefault>
            )}
            {arePlansOnSale && (
              <LinkButton
                title={t(`RewardsHistoryScreen:${isTrial ? 'upgrade' : 'renew'}`)}
                disabled={hasPaid || busy}
                // If a payment has completed since the summary was loaded, show the new plan.
                onPress={() => void run(() => openSubscriptionScreen(navigation, { onAlreadyPaid: setSummary }))}
                textProps={hasPaid && styles.disabledText}
              />
            )}
          </View>
        </View>
      </View>
      <Count
        icon="octicon_trophy-24"
        label={t(`RewardsHistoryScreen:${rewardsPoints <= 1 ? 'zelloraRewardsPoint' : 'zelloraRewardsPoints'}`)}
        count={rewardsPoints}
      />
      <Count
        icon="Frame-7"
        label={t(`RewardsHistoryScreen:${redemptionsOffers <= 1 ? 'redeemedOffer' : 'redeemedOffers'}`)}
        count={redemptionsOffers}
      />
      <TextDefault medium role="heading" style={Alignment.MTlarge}>
        {`${t('RewardsHistoryScreen:offers')}:`}
      </TextDefault>
    </View>
  );
}

function Count({ icon, label, count }: { icon: string; label: string; count: number }) {
  const styles = useStyle();
  return (
    <View accessible style={styles.count}>
      <VectorIcon name={icon} size={Metrics.icons.tabIcon} />
      <TextDefault link style={styles.texts}>
        {label}
      </TextDefault>
      <TextDefault semiBold>{count}</TextDefault>
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  container: { ...Alignment.PHmedium, ...Alignment.PVlarge },
  profile: { flexDirection: 'row', alignItems: 'center', columnGap: 15, ...Alignment.PBlarge },
  badge: { position: 'absolute', end: 0, bottom: 0 },
  texts: { flex: 1, rowGap: 6 },
  plan: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  mutedText: { color: colors.lightFontColor },
  disabledText: { color: colors.textDisabled },
  count: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    borderTopWidth: Metrics.thinHorizontalLineHeight,
    borderColor: colors.horizontalLineLight,
  },
}));
