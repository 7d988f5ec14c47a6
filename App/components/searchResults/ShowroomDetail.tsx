import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { View } from 'react-native';
import { AdPicture } from '@/components/adCards/AdPicture';
import { IconButton } from '@/components/buttons/IconButton';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { optionName } from '@/i18n/optionName';
import { t } from '@/i18n/translate';
import type { ShowroomData } from '@/store/search/searchValues';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { showAlertAsFlashMessage } from '@/utils/alertRequest';
import { callUser, emailUser, openWhatsapp } from '@/utils/linkOpeners';

/** Banner of a car showroom, with buttons to contact it. */
export const ShowroomDetail = memo(function ShowroomDetail({ showroomData }: { showroomData: ShowroomData }) {
  const { coverPic, title, phone, whatsapp, email, url = '', location } = showroomData;
  const navigation = useNavigation();
  const styles = useStyle();
  const message = `${t('common:chatMessage', { ad: t('common:ad') })}${url}`;
  const contacts = [
    phone && { name: t('detailedScreen:callNow'), open: () => callUser(phone, showAlertAsFlashMessage) },
    whatsapp && {
      name: t('detailedScreen:whatsApp'),
      open: () => openWhatsapp(whatsapp, message, showAlertAsFlashMessage),
    },
    email && { name: t('detailedScreen:email'), open: () => emailUser(email, showAlertAsFlashMessage) },
  ].filter((contact) => typeof contact === 'object');
  const lat = Number(location?.lat);
  const lng = Number(location?.long);
  const showMap = () => {
    const { zones = {}, building = {}, street = {} } = showroomData;
    const locationDetails = [{ field: 'location', value: optionName(location ?? {}) }, zones, building, street];
    navigation.navigate(NAVIGATION_SCREENS.locationMap, { coordinates: { lat, lng }, locationDetails });
  };
  return (
    <View style={styles.banner}>
      <View style={styles.cover}>
        <AdPicture uri={coverPic} />
      </View>
      <View style={styles.contacts}>
        {contacts.map(({ name, open }) => (
          <IconButton
            key={name}
            title={name}
            onPress={open}
            viewProps={styles.contact}
            textProps={styles.contactText}
          />
        ))}
        {/* If there are only two buttons, an empty third column keeps them in the first two columns. */}
        {contacts.length === 2 && <View style={styles.emptyColumn} />}
      </View>
      <View style={styles.titleRow}>
        <TextDefault bold role="heading" forceRTL={false} numberOfLines={2} style={styles.title}>
          {title}
        </TextDefault>
        {!!lat && !!lng && (
          <Touchable hitSlop={10} onPress={showMap} style={styles.map}>
            <VectorIcon name="map-pin" size={Metrics.icons.tiny} />
            <TextDefault link numberOfLines={2} style={styles.mapText}>
              {t('detailedScreen:viewOnMap')}
            </TextDefault>
          </Touchable>
        )}
      </View>
    </View>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  banner: { backgroundColor: colors.background, ...Alignment.MBsmall },
  // Cancels the horizontal padding of the list.
  cover: { height: 77, marginHorizontal: -15 },
  contacts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 10, ...Alignment.MTsmall },
  emptyColumn: { width: 100 },
  contact: { minWidth: 100, borderRadius: 15, backgroundColor: colors.lightButtonBackground },
  contactText: { color: colors.lightButtonText, fontSize: 15, fontWeight: 'normal' },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 10,
    ...Alignment.MTsmall,
  },
  title: { flexShrink: 1 },
  map: { maxWidth: '50%', flexDirection: 'row', alignItems: 'center', columnGap: 5 },
  mapText: { flexShrink: 1, color: colors.primary },
}));
