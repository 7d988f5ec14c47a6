import { View } from 'react-native';
import { LightButton } from '@/components/buttons/LightButton';
import { FormButtonView } from '@/components/forms/FormButtonView';
import { FieldErrorText } from '@/components/inputs/FieldErrorText';
import { useGallery } from '@/components/media/useGallery';
import { TextDefault } from '@/components/typography/TextDefault';
import { FlashMessageType, ICON_TYPES } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import type { PickedDocument } from '@/platform/documentPicker';
import type { FormFile } from '@/services/records/posting';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { showFlashMessage } from '@/utils/flash';
import { useFieldProps, useFormModelContext } from './FormModelContext';
import { type FieldValue, type FormFieldSpec, getFiles } from './formSpec';
import { ReportCard } from './ReportCard';
import { addPickedReportFiles, MAX_REPORT_FILES } from './reports';

type Props = { field: FormFieldSpec };

export const FileUploadRow = ({ field }: Props) =>
  field.multiSelect ? <FileListRow field={field} /> : <SingleFileRow field={field} />;

const uploadIcon = { iconType: ICON_TYPES.Ionicons, iconName: 'cloud-upload-outline', iconSize: Metrics.icons.xSmall };

const fileName = (value: FieldValue) => getFiles(value)[0]?.name ?? '';

function SingleFileRow({ field }: Props) {
  const { documentPicker } = useGallery();
  const { value, change, ...row } = useFieldProps(field);
  return (
    <FormButtonView
      {...row}
      values={[fileName(value)]}
      rightIcon={uploadIcon}
      onTapped={() => documentPicker((document: PickedDocument) => change(document))}
    />
  );
}

/** Lets the user pick several documents or pictures, such as a car's inspection reports. */
function FileListRow({ field }: Props) {
  const { form } = useFormModelContext();
  const { documentPicker } = useGallery();
  const styles = useStyle();
  const row = useFieldProps(field);
  const files = getFiles(row.value);

  const change = (reports: readonly FormFile[]) => {
    row.change(reports);
    form.check([field]);
  };
  const addDocuments = (pickedDocuments: PickedDocument[]) => {
    const currentFiles = getFiles(form.state.values[field.name]);
    const { reports, hasOversizedFile } = addPickedReportFiles(currentFiles, pickedDocuments);
    change(reports);
    if (hasOversizedFile)
      showFlashMessage({ message: t('formValidation:filesDiscarded'), alertType: FlashMessageType.WARNING });
  };
  const allowsSeveral = true;
  return (
    <View style={Alignment.PVsmall}>
      <View style={styles.box}>
        <LightButton
          title={t('bottomTabs:browse')}
          disabledView={files.length >= MAX_REPORT_FILES}
          onPress={() => documentPicker(addDocuments, allowsSeveral)}
        />
        <TextDefault small center style={styles.hint}>
          {t('adForm:uploadInstructions')}
        </TextDefault>
      </View>
      {!!row.error && <FieldErrorText text={row.error} />}
      {files.length > 0 && (
        <TextDefault medium role="heading" style={Alignment.MTmedium}>
          {t('adForm:uploadedFiles')}
        </TextDefault>
      )}
      {files.map((report) => (
        <ReportCard
          key={report.label}
          report={report}
          deleteReport={() => change(files.filter(({ label }) => label !== report.label))}
        />
      ))}
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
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
