import { useTheme } from '@react-navigation/native';
import { memo, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useThrottledCallback } from '@/components/hooks/useThrottledCallback';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { UnVerified, Verified } from '@/components/icons/Verified';
import { ZelImage } from '@/components/images/ZelImage';
import { Pressable } from '@/components/Pressable';
import { ScreenLayout } from '@/components/ScreenLayout';
import { PROFILE_SCREEN } from '@/components/skeletons/SkeletonLayouts';
import { TextDefault } from '@/components/typography/TextDefault';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { optionName } from '@/i18n/optionName';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { CountryObjSelector, GenderOptionsSelector } from '@/store/adOptions/selectors';
import { UserInfoSelector } from '@/store/auth/selectors';
import { ResendSmsVerificationActions } from '@/store/signUp/slice';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { formatMonthAndYear } from '@/utils/formatMonthAndYear';
import { profilePicPlaceHolder } from './ProfileImage';

const AVATAR_SIZE = 85;

export default memo(function ProfileScreen({ navigation }: ScreenProps<'ProfileScreen'>) {
  const styles = useStyle();
  const { colors } = useTheme();
  const dispatch = useAppDispatch();
  const { userInfo, fetching } = useAppSelector(UserInfoSelector);
  const country = useAppSelector((state) => CountryObjSelector(state, userInfo?.nationality_id));
  const gender = useAppSelector(GenderOptionsSelector).find(({ id }) => String(id) === String(userInfo?.gender));

  const phone = userInfo?.phone ?? '';
  const verify = useThrottledCallback(() => {
    dispatch(ResendSmsVerificationActions.resendSmsVerificationRequest(userInfo?.uid ?? ''));
    navigation.navigate(NAVIGATION_SCREENS.verificationScreen, { userData: { phone }, isVerifying: true });
  }, 500);

  const Badge = userInfo?.user_verified === 'Yes' ? Verified : UnVerified;
  return (
    <ScreenLayout
      header={{
        headerTitle: t('ProfileScreen:userProfile'),
        rightButtonText: ICONS_NAME.EDIT,
        nextScreen: () => navigation.navigate(NAVIGATION_SCREENS.editProfile),
      }}
      missingData={fetching && !userInfo && { skeleton: PROFILE_SCREEN }}
    >
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <View style={styles.header}>
          <View>
            <ZelImage imgSource={userInfo?.picture || profilePicPlaceHolder} imgStyle={styles.avatar} />
            <View style={styles.badge}>
              <Badge />
            </View>
          </View>
          <View style={styles.name}>
            <TextDefault H5 semiBold forceRTL={false}>
              {userInfo?.name}
            </TextDefault>
            <TextDefault description style={styles.mutedText}>
              {`${t('ProfileScreen:memberSince')}  ${formatMonthAndYear(userInfo?.created)}`}
            </TextDefault>
          </View>
        </View>
        <Row icon="email" label={t('ProfileScreen:email')} value={userInfo?.mail} />
        <Row icon="phone_outline" label={t('ProfileScreen:phone')} value={phone || '-'}>
          {!!phone && userInfo?.user_verified === 'No' && (
            <Pressable role="button" hitSlop={14} onPress={verify} style={styles.verify}>
              <VectorIcon name="check" size={Metrics.icons.tiny} />
              <TextDefault small medium style={{ color: colors.primary }}>
                {t('verificationScreen:verify')}
              </TextDefault>
            </Pressable>
          )}
        </Row>
        <Row
          icon="bcard"
          label={t('ProfileScreen:nationality')}
          value={country ? optionName(country) : userInfo?.nationality_name || '-'}
        />
        <Row icon="dob" label={t('ProfileScreen:dateOfBirth')} value={userInfo?.birthday || '-'} />
        <Row icon="gender" label={t('ProfileScreen:gender')} value={gender ? optionName(gender) : '-'} />
      </ScrollView>
    </ScreenLayout>
  );
});

type RowProps = { icon: string; label: string; value?: string; children?: ReactNode };

function Row({ icon, label, value, children }: RowProps) {
  const styles = useStyle();
  return (
    <View style={styles.row}>
      <VectorIcon name={icon} size={Metrics.icons.tabIcon} color={styles.mutedText.color} />
      <View style={styles.field}>
        <View style={styles.label}>
          <TextDefault small style={styles.mutedText}>
            {label}
          </TextDefault>
          {children}
        </View>
        <TextDefault description forceRTL={false} selectable>
          {value}
        </TextDefault>
      </View>
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  content: { ...Alignment.PHlarge, ...Alignment.PBxLarge },
  header: { flexDirection: 'row', alignItems: 'center', ...Alignment.PVlarge },
  avatar: {
    width: AVATAR_SIZE,
    height: AVATAR_SIZE,
    borderRadius: AVATAR_SIZE / 2,
    borderWidth: Metrics.thinHorizontalLineHeight,
    borderColor: colors.white,
  },
  badge: { position: 'absolute', bottom: 0, end: 4 },
  name: { flex: 1, gap: 5, ...Alignment.PLmedium },
  mutedText: { color: colors.lightFontColor },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: Metrics.thinHorizontalLineHeight,
    borderColor: colors.horizontalLineLight,
    ...Alignment.PVmedium,
  },
  field: { flex: 1, gap: 3, ...Alignment.PLmedium },
  label: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  verify: { flexDirection: 'row', alignItems: 'center', gap: 3 },
}));
