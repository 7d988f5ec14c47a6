import { type ComponentRef, useRef } from 'react';
import { type Text, View } from 'react-native';
import { formatOfferType } from '@/components/adCards/cardTexts';
import { PromotedText } from '@/components/adCards/PromotedText';
import { AdDetailSection } from '@/components/adDetail/AdDetailSection';
import type { AdPageModel } from '@/components/adDetail/AdPageModel';
import { ColoredButton } from '@/components/buttons/ColoredButton';
import { TransparentButton } from '@/components/buttons/TransparentButton';
import { useScreenReaderFocus } from '@/components/headers/useScreenReaderFocus';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import { commaSeparatedString } from '@/services/sharedHelpers';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { scaleByFontScale } from '@/theme/scaleByFontScale';
import { OfferType, REDEEM_OFFER_STATUS } from '../../config/RewardsConstants';
import type { OfferDetailRecord, RedemptionValidationRecord } from '../../store/records';
import { formatBranchName } from '../../utils/formatBranchName';

type Props = {
  ad: AdPageModel;
  offer: OfferDetailRecord;
  /** The server's latest response on whether the customer may claim or gift this offer. */
  validation?: RedemptionValidationRecord;
  isPreview: boolean;
  claim: () => void;
  gift: () => void;
};

const formatAmount = (amount: number | '') => `${commaSeparatedString(String(amount))} ${t('rewardsCommon:currency')}`;

/** Rounds a price to whole riyals. First, to thousandths: 25 QAR less 34 % may arrive as 16.499999999999996. */
const roundPrice = (price = 0) => Math.round(Number(price.toFixed(3)));

function getPriceText({ isMultiItems, offerType, voucherPrice, discountPrice, price }: OfferDetailRecord) {
  if (isMultiItems) return t('rewardsCommon:multipleItems');
  // The value of a voucher is shown as the merchant has set it. Only prices are rounded.
  if (offerType?.id === OfferType.VOUCHER) return formatAmount(voucherPrice ?? '');
  if (offerType?.id === OfferType.DISCOUNT) return formatAmount(roundPrice(discountPrice));
  return formatAmount(roundPrice(price));
}

export function RewardAdDescription({ ad, offer, validation, isPreview, claim, gift }: Props) {
  const styles = useStyle();
  const title = useRef<ComponentRef<typeof Text>>(null);
  useScreenReaderFocus(title);
  const isDiscount = offer.offerType?.id === OfferType.DISCOUNT;
  const isPending = validation?.lastRedeemOffer?.status === REDEEM_OFFER_STATUS.PENDING;
  const isUsedUp = validation?.redeemBudget === 0;
  const branches = (offer.offerBranches ?? []).map(formatBranchName).join(', ');
  const [detailsSection, ...textSections] = ad.sections;
  return (
    <>
      <View style={styles.headline}>
        {ad.labels.length > 0 && (
          <View style={styles.labels}>
            <PromotedText labels={ad.labels} giveTop={false} />
          </View>
        )}
        <TextDefault medium forceRTL={false} style={styles.price}>
          {formatOfferType(offer)}
        </TextDefault>
        <TextDefault ref={title} H5 semiBold forceRTL={false} role="heading">
          {ad.title}
        </TextDefault>
        <View style={styles.prices}>
          <TextDefault H5 semiBold forceRTL={false} style={styles.price}>
            {getPriceText(offer)}
          </TextDefault>
          {isDiscount && !offer.isMultiItems && (
            <TextDefault link forceRTL={false} style={styles.previousPrice}>
              {formatAmount(Math.round(Number(offer.price) || 0))}
            </TextDefault>
          )}
        </View>
        {!!branches && (
          <TextDefault description style={styles.mutedText}>
            {branches}
          </TextDefault>
        )}
      </View>
      {detailsSection && <AdDetailSection section={detailsSection} isPreview={isPreview} />}
      <View style={styles.buttons}>
        <ColoredButton
          title={t(isPending ? 'rewardReviews:claimPending' : 'rewardReviews:claimNow')}
          onPress={claim}
          disabled={isPreview || isPending || isUsedUp}
          viewProps={[styles.button, (isPending || isUsedUp) && styles.disabledButton]}
          textProps={(isPending || isUsedUp) && styles.disabledText}
        />
        <TransparentButton
          title={t('rewardReviews:giftOffer')}
          onPress={gift}
          disabled={isPreview || isUsedUp}
          viewProps={[styles.button, styles.gift, isUsedUp && styles.disabledButton]}
          textProps={isUsedUp && styles.disabledText}
        />
      </View>
      {textSections.map((section, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: sections have no id, only a position.
        <AdDetailSection key={index} section={section} isPreview={isPreview} />
      ))}
    </>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  headline: { rowGap: 8, ...Alignment.PHmedium, ...Alignment.PTmedium },
  labels: { flexDirection: 'row', flexWrap: 'wrap', ...Alignment.PBxSmall },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12 },
  price: { color: colors.priceColor },
  previousPrice: { color: colors.lightFontColor, textDecorationLine: 'line-through' },
  mutedText: { color: colors.lightFontColor, lineHeight: 20 },
  buttons: { flexDirection: 'row', columnGap: 10, ...Alignment.PHmedium, ...Alignment.PVlarge },
  button: { flex: 1, width: undefined, height: scaleByFontScale(50), borderRadius: 15 },
  gift: { borderWidth: 1, borderColor: colors.primary, justifyContent: 'center' },
  disabledButton: { backgroundColor: colors.buttonDisabled, borderColor: colors.buttonDisabled },
  disabledText: { color: colors.lightFontColor },
}));
