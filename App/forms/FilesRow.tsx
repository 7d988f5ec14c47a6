import { View } from 'react-native';
import { LightButton } from '@/components/buttons/LightButton';
import { FormButtonView } from '@/components/forms/FormButtonView';
import { ErrorLine } from '@/components/inputs/ErrorLine';
import { useGallery } from '@/components/media/useGallery';
import { TextDefault } from '@/components/typography/TextDefault';
import { FlashMessageType, ICON_TYPES } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import type { PickedDocument } from '@/platform/documentPicker';
import type { FormFile } from '@/services/records/posting';
import { Alignment } from '@/theme/alignment';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';
import { showFlashMessage } from '@/utils/flash';
import { useFormParts, useRow } from './FormContext';
import { type FormFieldSpec, type FormValue, filesOf } from './formSpec';
import { ReportCard } from './ReportCard';
import { MOST_REPORTS, withReports } from './reports';

type Props = { field: FormFieldSpec };

export const FilesRow = ({ field }: Props) =>
  field.multiSelect ? <ReportsRow field={field} /> : <FileRow field={field} />;

const upload = { iconType: ICON_TYPES.Ionicons, iconName: 'cloud-upload-outline', iconSize: Metrics.icons.xSmall };

const fileName = (value: FormValue) => filesOf(value)[0]?.name ?? '';

/** One document, such as a CV. */
function FileRow({ field }: Props) {
  const { documentPicker } = useGallery();
  const { value, change, ...row } = useRow(field);
  return (
    <FormButtonView
      {...row}
      values={[fileName(value)]}
      rightIcon={upload}
      onTapped={() => documentPicker((document: PickedDocument) => change(document))}
    />
  );
}

/** Up to five documents or pictures. */
function ReportsRow({ field }: Props) {
  const { form } = useFormParts();
  const { documentPicker } = useGallery();
  const styles = useStyle();
  const row = useRow(field);
  const held = filesOf(row.value);

  const change = (reports: readonly FormFile[]) => {
    row.change(reports);
    form.check([field]);
  };
  const browse = () =>
    documentPicker((picked: PickedDocument[]) => {
      const { reports, someTooBig } = withReports(filesOf(form.state.values[field.name]), picked);
      change(reports);
      if (someTooBig) {
        showFlashMessage({ message: t('formValidation:filesDiscarded'), alertType: FlashMessageType.WARNING });
      }
    }, true);
  return (
    <View style={Alignment.PVsmall}>
      <View style={styles.box}>
        <LightButton title={t('bottomTabs:browse')} disabledView={held.length >= MOST_REPORTS} onPress={browse} />
        <TextDefault small center style={styles.hint}>
          {t('adForm:uploadInstructions')}
        </TextDefault>
      </View>
      {!!row.error && <ErrorLine text={row.error} />}
      {held.length > 0 && (
        <TextDefault medium role="heading" style={Alignment.MTmedium}>
          {t('adForm:uploadedFiles')}
        </TextDefault>
      )}
      {held.map((report) => (
        <ReportCard
          key={report.label}
          report={report}
          deleteReport={() => change(held.filter(({ label }) => label !== report.label))}
        />
      ))}
    </View>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  box: {
    gap: 10,
    borderRadius: 8,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.placeholderFontColor,
    ...Alignment.Pmedium,
  },
  hint: { color: colors.lightFontColor },
}));
