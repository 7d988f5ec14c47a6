import BottomSheet, { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { type Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useScreenReaderFocus } from '@/components/headers/useScreenReaderFocus';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { useRestoreFocusOnClose } from '@/components/overlay/useRestoreFocusOnClose';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { ICON_TYPES } from '@/config/CommonEnums';
import { FormRow } from '@/forms/FormRow';
import type { FormFieldSpec } from '@/forms/formSpec';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';

type Props = {
  isOpen: boolean;
  /** In percent of the screen's height. */
  height: number;
  locationFields: readonly FormFieldSpec[];
  toggleEditView: () => void;
  confirmOption: () => void;
};

/** The sheet over the map in which the address is entered. It is opened and closed with buttons, not by dragging. */
export function LocationEdit({ isOpen, height, locationFields, toggleEditView, confirmOption }: Props) {
  const styles = useStyle();
  const { bottom } = useSafeAreaInsets();
  const sheet = useRef<BottomSheet>(null);
  // The sheet stays mounted until its closing animation has finished.
  const [isMounted, setMounted] = useState(isOpen);
  if (isOpen && !isMounted) setMounted(true);
  useEffect(() => {
    if (isOpen) sheet.current?.snapToIndex(0);
    else sheet.current?.close();
  }, [isOpen]);
  useRestoreFocusOnClose(isMounted);
  if (!isMounted) return null;
  return (
    <BottomSheet
      ref={sheet}
      onClose={() => setMounted(false)}
      snapPoints={[`${height}%`]}
      enableDynamicSizing={false}
      enableContentPanningGesture={false}
      enableHandlePanningGesture={false}
      enableOverDrag={false}
      keyboardBlurBehavior="restore"
      handleComponent={null}
      backgroundComponent={null}
      style={styles.sheet}
      // By default, screen readers would treat the whole sheet as one element.
      accessible={false}
      accessibilityRole={null}
      accessibilityLabel={null}
    >
      <View style={styles.header}>
        <Touchable aria-label={t('spoken:close')} hitSlop={12} onPress={toggleEditView}>
          <VectorIcon name="close" size={Metrics.icons.small} color={styles.title.color} />
        </Touchable>
        <SheetTitle />
        <Touchable aria-label={t('common:done')} hitSlop={12} onPress={confirmOption}>
          <VectorIcon name="check" iconType={ICON_TYPES.AntDesign} size={Metrics.icons.small} />
        </Touchable>
      </View>
      <BottomSheetScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.rows, { paddingBottom: bottom + 20 }]}
      >
        {locationFields.map((field) => (
          <FormRow key={field.name} field={field} />
        ))}
      </BottomSheetScrollView>
    </BottomSheet>
  );
}

function SheetTitle() {
  const styles = useStyle();
  const title = useRef<ComponentRef<typeof Text>>(null);
  useScreenReaderFocus(title);
  return (
    <TextDefault ref={title} semiBold role="heading" numberOfLines={1} style={styles.title}>
      {t('adForm:editLocation')}
    </TextDefault>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  sheet: {
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    backgroundColor: colors.background,
    boxShadow: `0px -2px 8px ${colors.lightBorder}`,
  },
  header: { flexDirection: 'row', alignItems: 'center', columnGap: 12, ...Alignment.Pmedium },
  title: { flex: 1, textAlign: 'center', color: colors.mainFontColor },
  rows: Alignment.PHlarge,
}));
