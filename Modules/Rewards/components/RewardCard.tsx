import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { useOpenAd } from '@/components/adCards/useOpenAd';
import { ColoredButton } from '@/components/buttons/ColoredButton';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { COLORS } from '@/theme/colors';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { scaleByFontScale } from '@/theme/scaleByFontScale';
import { REDEEM_OFFER_STATUS, RedemptionType } from '../config/RewardsConstants';
import type { RedemptionHistoryRecord } from '../store/records';
import { formatBranchName } from '../utils/formatBranchName';
import { getRepeatClaimStatus } from '../utils/getRepeatClaimStatus';
import { reformatDayFirstDate } from '../utils/reformatDates';

const successColors = { color: COLORS.green, backgroundColor: COLORS.lightGreen1 };
const failureColors = { color: COLORS.red, backgroundColor: COLORS.lightRed };
const STATUS = {
  [REDEEM_OFFER_STATUS.APPROVED]: { text: 'approved', ...successColors },
  [REDEEM_OFFER_STATUS.CLAIMED]: { text: 'claimed', ...successColors },
  [REDEEM_OFFER_STATUS.REJECTED]: { text: 'declined', ...failureColors },
  [REDEEM_OFFER_STATUS.CANCELED]: { text: 'cancelled', ...failureColors },
  [REDEEM_OFFER_STATUS.PENDING]: { text: 'pending', color: COLORS.lightBlue, backgroundColor: COLORS.lightBlue1 },
} as const;

const isStatus = (status: number | undefined): status is keyof typeof STATUS => String(status) in STATUS;

/** Shows an offer that the customer has claimed, with a button to claim it again. */
export const RewardCard = memo(function RewardCard({ item }: { item: RedemptionHistoryRecord }) {
  const { offer = {}, offerBranch, giftOffer, claimsLeft } = item;
  const openAd = useOpenAd();
  const styles = useStyle();
  const status = isStatus(item.status) ? item.status : REDEEM_OFFER_STATUS.PENDING;
  const { text, color, backgroundColor } = STATUS[status];
  const isUnlimited = offer.redemptionType === RedemptionType.UNLIMITED;
  const repeatClaimStatus = getRepeatClaimStatus(item);
  const canClaimAgain = repeatClaimStatus === 'possible';
  const claimsLeftText = isUnlimited ? t('RewardsHistoryScreen:unlimited') : String(claimsLeft ?? '-');
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <LabeledValue name="offerName" isWide>
          {offer.title}
        </LabeledValue>
        <View style={styles.end}>
          <TextDefault small style={styles.mutedText}>{`${t('RewardsHistoryScreen:status')}:`}</TextDefault>
          <View style={[styles.chip, { backgroundColor }]}>
            <TextDefault small medium center style={{ color }}>
              {t(`RewardsHistoryScreen:${text}`)}
            </TextDefault>
          </View>
        </View>
      </View>
      <LabeledValue name="merchantName">{offer.agency?.agencyName}</LabeledValue>
      <LabeledValue name="branch">{offerBranch && formatBranchName(offerBranch)}</LabeledValue>
      <LabeledValue name="claimType" icon={giftOffer && 'gift-1'}>
        {giftOffer
          ? [t('RewardsHistoryScreen:gifted'), giftOffer.name].filter(Boolean).join('\n')
          : t('RewardsHistoryScreen:claimed')}
      </LabeledValue>
      <View style={styles.row}>
        <LabeledValue name="redemptionDate" isWide>
          {reformatDayFirstDate(item.claimedOn)}
        </LabeledValue>
        <LabeledValue name="confirmationDate" isWide>
          {reformatDayFirstDate(item.confirmationOn)}
        </LabeledValue>
      </View>
      <LabeledValue name="claimsLeft">{claimsLeftText}</LabeledValue>
      <ColoredButton
        title={t(`RewardsHistoryScreen:${repeatClaimStatus === 'expired' ? 'expired' : 'claimAgain'}`)}
        disabled={!canClaimAgain}
        onPress={() => openAd({ id: String(offer.offerId), categoryId: CATEGORIES_IDS.ZelloraRewards })}
        viewProps={[styles.button, !canClaimAgain && styles.disabledButton]}
        textProps={!canClaimAgain && styles.mutedText}
      />
    </View>
  );
});

type LabeledValueProps = {
  name: 'offerName' | 'merchantName' | 'branch' | 'claimType' | 'redemptionDate' | 'confirmationDate' | 'claimsLeft';
  isWide?: boolean;
  icon?: string;
  children?: ReactNode;
};

function LabeledValue({ name, isWide, icon, children }: LabeledValueProps) {
  const styles = useStyle();
  return (
    <View style={isWide && styles.wide}>
      <TextDefault small style={styles.mutedText}>{`${t(`RewardsHistoryScreen:${name}`)}:`}</TextDefault>
      <View style={styles.value}>
        {icon && <VectorIcon name={icon} size={Metrics.icons.tiny} color={styles.gift.color} />}
        <TextDefault link medium forceRTL={false} style={styles.valueText}>
          {children || '-'}
        </TextDefault>
      </View>
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  card: {
    rowGap: 12,
    borderRadius: 12,
    borderWidth: Metrics.thinHorizontalLineHeight,
    borderColor: colors.horizontalLineLight,
    backgroundColor: colors.cardBackground,
    ...Alignment.Pmedium,
    ...Alignment.MHmedium,
    ...Alignment.MBmedium,
  },
  row: { flexDirection: 'row', columnGap: 12 },
  wide: { flex: 1 },
  end: { alignItems: 'flex-end', rowGap: 4 },
  chip: { minWidth: 63, borderRadius: 20, paddingVertical: 3, ...Alignment.PHsmall },
  mutedText: { color: colors.lightFontColor },
  value: { flexDirection: 'row', columnGap: 6 },
  valueText: { flexShrink: 1, lineHeight: 20 },
  gift: { color: colors.primary },
  button: { height: scaleByFontScale(44) },
  disabledButton: { backgroundColor: colors.expiredButton },
}));
