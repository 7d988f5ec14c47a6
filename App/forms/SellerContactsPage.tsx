import { View } from 'react-native';
import { LightButton } from '@/components/buttons/LightButton';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { EmptyView } from '@/components/lists/EmptyView';
import { TextDefault } from '@/components/typography/TextDefault';
import { IFieldTypes } from '@/config/AdFormConstants';
import { ICON_TYPES } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { useFormModelContext } from './FormModelContext';
import { FormFields, FormPageScrollView, FormSectionTitle } from './FormPageScrollView';
import type { FormStepSpec } from './formSpec';

type Props = {
  step: FormStepSpec;
  /** Clears the contact details. Undefined if they can't be cleared, because they come from the seller's profile. */
  onClear?: () => void;
  /** Whether to show a warning that the agent's profile lacks a phone number. */
  showsNumberWarning: boolean;
};

export function SellerContactsPage({
  step: { title = '', fields, showTitleOnTop: alwaysHasTitle },
  onClear,
  showsNumberWarning,
}: Props) {
  const { label } = useFormModelContext();
  const pickerFields = fields.filter(({ type }) => type === IFieldTypes.BUTTON);
  const inputFields = fields.filter(({ type }) => type !== IFieldTypes.BUTTON);
  // The title separates the pickers from the text fields below them. Without pickers, only some forms have one.
  const hasTitle = alwaysHasTitle || pickerFields.length > 0;
  if (!fields.length) return <EmptyView />;
  return (
    <FormPageScrollView>
      {onClear && <LightButton title={t('adForm:clearAll')} viewProps={Alignment.MTmedium} onPress={onClear} />}
      <FormFields fields={pickerFields} />
      {hasTitle && <FormSectionTitle text={label(title)} />}
      <WarningNote show={showsNumberWarning} />
      <FormFields fields={inputFields} />
    </FormPageScrollView>
  );
}

function WarningNote({ show }: { show: boolean }) {
  const styles = useStyle();
  if (!show) return null;
  return (
    <View role="alert" style={styles.note}>
      <VectorIcon
        iconType={ICON_TYPES.AntDesign}
        name="exclamation-circle"
        size={Metrics.icons.small}
        color={styles.icon.color}
      />
      <TextDefault small forceRTL={false} style={styles.text}>
        {t('adForm:linkNumbers')}
      </TextDefault>
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderRadius: 8,
    backgroundColor: colors.warningBackground,
    ...Alignment.Pmedium,
    ...Alignment.MTmedium,
  },
  icon: { color: colors.warningIcon },
  text: { flex: 1, color: colors.warningText },
}));
