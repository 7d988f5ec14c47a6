import { useTheme } from '@react-navigation/native';
import { View } from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Picture } from '@/components/images/Picture';
import { TextDefault } from '@/components/typography/TextDefault';
import { ICON_TYPES } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';

export function ClaimSuccessAlert({ orderId, merchantName }: { orderId: number; merchantName: string }) {
  const { colors } = useTheme();
  const styles = useStyle();
  return (
    <View style={styles.body}>
      <Picture source={require('@/Images/congrats.gif')} contentFit="contain" style={styles.picture} />
      <TextDefault H5 bold center forceRTL={false}>
        {t('alertMessages:claimRequested')}
      </TextDefault>
      <View style={styles.box}>
        <VectorIcon iconType={ICON_TYPES.Ionicons} name="help-circle-outline" size={28} color={colors.warningIcon} />
        <TextDefault semiBold center style={styles.warningText}>
          {t('alertMessages:whatsNext')}
        </TextDefault>
        <TextDefault link center style={styles.warningText}>
          {t('alertMessages:pleaseCommunicateBelowOrderId')}
        </TextDefault>
        <TextDefault semiBold center forceRTL={false} style={styles.merchant}>
          {merchantName}
        </TextDefault>
        <TextDefault semiBold center selectable style={styles.order}>
          {`${t('alertMessages:orderId')} ${orderId}`}
        </TextDefault>
      </View>
      <TextDefault small center style={styles.footer}>
        {t('alertMessages:thanksForClaimingFooter')}
      </TextDefault>
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  body: { alignItems: 'center', rowGap: 12 },
  picture: { width: 100, height: 100 },
  // The background is light in both themes, so the text is always dark.
  box: {
    alignSelf: 'stretch',
    alignItems: 'center',
    rowGap: 6,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.yellowBg,
    ...Alignment.Pmedium,
  },
  warningText: { color: colors.warningText },
  merchant: { color: colors.headerBackground },
  order: { color: colors.primary },
  footer: { color: colors.lightFontColor },
}));
