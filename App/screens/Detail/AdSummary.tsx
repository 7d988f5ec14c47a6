import { useNavigation } from '@react-navigation/native';
import { type ComponentRef, useRef } from 'react';
import { type Text, View } from 'react-native';
import { getPriceParts } from '@/components/adCards/cardTexts';
import { PromotedText } from '@/components/adCards/PromotedText';
import type { AdPageModel } from '@/components/adDetail/AdPageModel';
import { logAdPageAction } from '@/components/adDetail/adPageActions';
import { useScreenReaderFocus } from '@/components/headers/useScreenReaderFocus';
import { useThrottledCallback } from '@/components/hooks/useThrottledCallback';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';

export function AdSummary({ ad }: { ad: AdPageModel }) {
  const styles = useStyle();
  const title = useRef<ComponentRef<typeof Text>>(null);
  useScreenReaderFocus(title);
  // `price_visibility` is a text that replaces the price, such as "Price on request".
  const { amount, period } = ad.price_visibility ? { amount: ad.price_visibility } : (getPriceParts(ad) ?? {});
  return (
    <View style={styles.headline}>
      {ad.labels.length > 0 && (
        <View style={styles.labels}>
          <PromotedText labels={ad.labels} giveTop={false} />
        </View>
      )}
      <TextDefault ref={title} H5 semiBold forceRTL={false} role="heading">
        {ad.title}
      </TextDefault>
      {(!!amount || !!ad.employmentType) && (
        <View style={styles.line}>
          {!!amount && (
            <TextDefault H5 bold style={styles.price}>
              {amount}
              {!!period && (
                <TextDefault description light style={styles.price}>
                  {period}
                </TextDefault>
              )}
            </TextDefault>
          )}
          {!!ad.employmentType && (
            <View style={styles.tag}>
              <TextDefault small medium style={styles.price}>
                {ad.employmentType}
              </TextDefault>
            </View>
          )}
        </View>
      )}
      {!!ad.location?.name && <LocationLine ad={ad} location={ad.location} />}
    </View>
  );
}

function LocationLine({ ad, location }: { ad: AdPageModel; location: NonNullable<AdPageModel['location']> }) {
  const navigation = useNavigation();
  const styles = useStyle();
  const { name, coordinates, details, isInternational = false, showsAddressNumbers = false } = location;
  const openMap = useThrottledCallback(() => {
    navigation.navigate(NAVIGATION_SCREENS.locationMap, {
      coordinates,
      isInternationalProperty: isInternational,
      locationDetails: details,
      additionalInfo: showsAddressNumbers,
    });
    logAdPageAction(ad, ANALYTICS_EVENT_PARAM.MAP);
  });
  return (
    <View style={styles.line}>
      <TextDefault description style={styles.location}>
        {name}
      </TextDefault>
      {coordinates && (
        <Touchable role="link" hitSlop={10} onPress={openMap} style={styles.map}>
          <VectorIcon name="map-pin" size={Metrics.icons.tiny} color={styles.price.color} />
          <TextDefault description medium style={styles.price}>
            {t('detailedScreen:viewOnMap')}
          </TextDefault>
        </Touchable>
      )}
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  headline: { rowGap: 8, ...Alignment.PHmedium, ...Alignment.PTmedium },
  labels: { flexDirection: 'row', flexWrap: 'wrap', ...Alignment.PBxSmall },
  line: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', columnGap: 12, rowGap: 6 },
  price: { color: colors.priceColor },
  tag: { borderRadius: 6, backgroundColor: colors.lightBackgroundColor, ...Alignment.PHsmall, paddingVertical: 4 },
  location: { flexShrink: 1, minWidth: 0, color: colors.lightFontColor },
  map: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
}));
