import { View } from 'react-native';
import { LocationInfoBox } from '@/components/adDetail/LocationInfoBox';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import type { LocationFieldValue } from '@/navigation/params';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';

type Props = {
  /** Parts of the address, each with the name of its form field. */
  valueArray?: readonly Pick<LocationFieldValue, 'field' | 'value'>[];
  toggleEditView?: () => void;
  /** Shows the zone, street and building numbers. */
  additionalInfo?: boolean;
  /** Whether the ad is a property. The zone number is then hidden, because properties have none. */
  isProperties?: boolean;
  isInternationalProperty?: boolean;
};

/** Shows the address of an ad, or the country and city of a property abroad. */
export function LocationInfo(props: Props) {
  const { valueArray = [], toggleEditView, additionalInfo, isProperties, isInternationalProperty } = props;
  const styles = useStyle();
  const getValue = (name: string) => String(valueArray.find(({ field }) => field === name)?.value ?? '');
  return (
    <View style={styles.panel}>
      <View style={styles.titleRow}>
        <TextDefault style={styles.label}>
          {t(isInternationalProperty ? 'adForm:country' : 'adForm:location')}
        </TextDefault>
        {toggleEditView && (
          <Touchable aria-label={t('adForm:editLocation')} hitSlop={20} pressedOpacity={0.5} onPress={toggleEditView}>
            <VectorIcon name="pencil" size={Metrics.icons.small} />
          </Touchable>
        )}
      </View>
      <TextDefault semiBold numberOfLines={2}>
        {getValue(isInternationalProperty ? 'countryId' : 'location') || '-'}
      </TextDefault>
      {isInternationalProperty && (
        <>
          <TextDefault style={styles.label}>{t('adForm:city')}</TextDefault>
          <TextDefault semiBold numberOfLines={2}>
            {getValue('cityId') || '-'}
          </TextDefault>
        </>
      )}
      {additionalInfo && (
        <View style={styles.numbers}>
          {!isProperties && <LocationInfoBox label={t('adForm:zoneNumber')} value={getValue('zones')} />}
          <LocationInfoBox label={t('adForm:streetNumber')} value={getValue('street')} />
          <LocationInfoBox label={t('adForm:buildingNumber')} value={getValue('building')} />
        </View>
      )}
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  panel: { rowGap: 4, backgroundColor: colors.background, ...Alignment.Pmedium },
  titleRow: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  label: { color: colors.lightFontColor },
  numbers: { flexDirection: 'row', columnGap: 8, ...Alignment.PTsmall },
}));
