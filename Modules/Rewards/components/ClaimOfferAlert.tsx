import { useState } from 'react';
import { View } from 'react-native';
import type { DropDownOption } from '@/components/dropDown/Select';
import { ZelDropDown } from '@/components/dropDown/ZelDropDown';
import { Pressable } from '@/components/Pressable';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import type { OfferBranch } from '@/services/records/offers';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { formatBranchName } from '../utils/formatBranchName';

type Props = {
  offerBranches?: readonly OfferBranch[];
  /** `branchId` is the id of an entry in `offerBranches`, not the id of its `branch`. */
  onConfirm: (branchId: number) => void;
  onCancel: () => void;
};

export function ClaimOfferAlert({ offerBranches = [], onConfirm, onCancel }: Props) {
  const [branch, setBranch] = useState<DropDownOption>();
  const [width, setWidth] = useState<number>();
  const styles = useStyle();
  const options = offerBranches.map((offerBranch) => ({
    label: formatBranchName(offerBranch),
    value: String(offerBranch.id),
  }));
  return (
    <View style={styles.body}>
      <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={Alignment.MHlarge}>
        <ZelDropDown
          options={options}
          selectedOption={branch}
          onSelection={setBranch}
          title={t('rewardDetail:selectBranch')}
          placeholderText={t('rewardDetail:chooseBranch')}
          dropdownSelectedContainerStyle={styles.field}
          dropdownStyle={{ width }}
          headerStyle={Alignment.PHmedium}
          optionStyle={styles.option}
          selectProps={{ optionTextProps: { numberOfLines: 0 } }}
        />
      </View>
      <View style={styles.buttons}>
        <Pressable role="button" onPress={onCancel} style={[styles.button, styles.withDivider]}>
          <TextDefault link semiBold center style={styles.mutedText}>
            {t('alertZel:cancel')}
          </TextDefault>
        </Pressable>
        <Pressable
          role="button"
          disabled={!branch}
          onPress={() => branch && onConfirm(Number(branch.value))}
          style={[styles.button, !branch && styles.disabled]}
        >
          <TextDefault link semiBold center style={styles.primaryText}>
            {t('rewardDetail:confirm')}
          </TextDefault>
        </Pressable>
      </View>
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  // Negative margins cancel the dialog's padding, so that the buttons reach its edges.
  body: { marginHorizontal: -20, marginBottom: -20, ...Alignment.MTlarge, rowGap: 20 },
  field: {
    minHeight: 44,
    justifyContent: 'space-between',
    borderRadius: 8,
    borderWidth: 1,
    borderColor: colors.lightBorder,
    ...Alignment.PHsmall,
  },
  option: { minHeight: 44 },
  buttons: {
    flexDirection: 'row',
    borderTopWidth: Metrics.thinHorizontalLineHeight,
    borderColor: colors.horizontalLineLight,
  },
  button: { flex: 1, ...Alignment.PVmedium },
  withDivider: { borderEndWidth: Metrics.thinHorizontalLineHeight, borderColor: colors.horizontalLineLight },
  disabled: { opacity: 0.5 },
  mutedText: { color: colors.lightFontColor },
  primaryText: { color: colors.primary },
}));
