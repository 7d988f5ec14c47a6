import { View } from 'react-native';
import { LocationInfoBox } from '@/components/adDetail/LocationInfoBox';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Touch } from '@/components/Touch';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import type { PlaceEntry } from '@/navigation/params';
import { Alignment } from '@/theme/alignment';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';

type Props = {
  /** Each with the form's field that it belongs to. */
  valueArray?: readonly Pick<PlaceEntry, 'field' | 'value'>[];
  /** Shown as a pencil. */
  toggleEditView?: () => void;
  /** Shows the numbers of the zone, the street and the building. */
  additionalInfo?: boolean;
  /** Properties have no zone number. */
  isProperties?: boolean;
  isInternationalProperty?: boolean;
};

/** What is known of a place, in words. */
export function LocationInfo(props: Props) {
  const { valueArray = [], toggleEditView, additionalInfo, isProperties, isInternationalProperty } = props;
  const styles = useStyle();
  const textOf = (name: string) => String(valueArray.find(({ field }) => field === name)?.value ?? '');
  return (
    <View style={styles.panel}>
      <View style={styles.titleRow}>
        <TextDefault style={styles.label}>
          {t(isInternationalProperty ? 'adForm:country' : 'adForm:location')}
        </TextDefault>
        {toggleEditView && (
          <Touch aria-label={t('adForm:editLocation')} hitSlop={20} dimmed={0.5} onPress={toggleEditView}>
            <VectorIcon name="pencil" size={Metrics.icons.small} />
          </Touch>
        )}
      </View>
      <TextDefault semiBold numberOfLines={2}>
        {textOf(isInternationalProperty ? 'countryId' : 'location') || '-'}
      </TextDefault>
      {isInternationalProperty && (
        <>
          <TextDefault style={styles.label}>{t('adForm:city')}</TextDefault>
          <TextDefault semiBold numberOfLines={2}>
            {textOf('cityId') || '-'}
          </TextDefault>
        </>
      )}
      {additionalInfo && (
        <View style={styles.numbers}>
          {!isProperties && <LocationInfoBox label={t('adForm:zoneNumber')} value={textOf('zones')} />}
          <LocationInfoBox label={t('adForm:streetNumber')} value={textOf('street')} />
          <LocationInfoBox label={t('adForm:buildingNumber')} value={textOf('building')} />
        </View>
      )}
    </View>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  panel: { rowGap: 4, backgroundColor: colors.background, ...Alignment.Pmedium },
  titleRow: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  label: { color: colors.lightFontColor },
  numbers: { flexDirection: 'row', columnGap: 8, ...Alignment.PTsmall },
}));
