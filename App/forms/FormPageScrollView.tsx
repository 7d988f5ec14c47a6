import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useScrollViewRef } from '@/components/hooks/useScrollViewRef';
import { Announcement } from '@/components/typography/Announcement';
import { TextDefault } from '@/components/typography/TextDefault';
import { runAfterInteractions } from '@/platform/interactions';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { useFieldProps, useFormModelContext, useFormSelector } from './FormModelContext';
import { FormRow } from './FormRow';
import { FormScrollContext, useFormScrollContext } from './formScroll';
import type { FormFieldSpec } from './formSpec';

const SCROLL_MARGIN = 20;

/** A scrolling page of a form. When validation fails, it scrolls to the first invalid field. */
export function FormPageScrollView({ children }: { children: ReactNode }) {
  const styles = useStyle();
  const { scrollRef, scrollYRef, onScroll } = useScrollViewRef();
  const [scroll] = useState(() => {
    const positions = new Map<string, number>();
    let targetField = '';
    const scrollToTarget = () => {
      const y = positions.get(targetField);
      if (y === undefined) return;
      targetField = '';
      scrollRef.current?.scrollTo({ y: Math.max(0, y - SCROLL_MARGIN) });
    };
    return {
      scrollRef,
      scrollYRef,
      setFieldPosition(field: string, y: number) {
        positions.set(field, y);
        scrollToTarget();
      },
      /** Scrolls to a field as soon as its position is known: a page that has just been opened has no layout yet. */
      scrollToField(field: string) {
        targetField = field;
        return runAfterInteractions(scrollToTarget);
      },
    };
  });
  const firstInvalid = useFormSelector((form) => form.firstInvalid);
  useEffect(() => {
    if (firstInvalid) return scroll.scrollToField(firstInvalid.field.name);
  }, [firstInvalid, scroll]);
  return (
    <FormScrollContext value={scroll}>
      {firstInvalid && <FirstErrorAnnouncement {...firstInvalid} validation={firstInvalid} />}
      <ScrollView
        ref={scrollRef}
        bounces={false}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onScroll={onScroll}
        contentContainerStyle={styles.page}
      >
        {children}
      </ScrollView>
    </FormScrollContext>
  );
}

/** Says the first error after each validation, also if it was already shown before. */
function FirstErrorAnnouncement(props: { field: FormFieldSpec; errorKey: string; validation: object }) {
  const { error } = useFieldProps(props.field, props.errorKey);
  return <Announcement isFieldError text={error} trigger={props.validation} />;
}

/**
 * Form rows below an optional title. Don't put a view around them: the page scrolls to a field by the position that
 * `onLayout` reports, which is relative to the parent view.
 */
export function FormFields({ title, fields }: { title?: string; fields: readonly FormFieldSpec[] }) {
  const { label } = useFormModelContext();
  const { setFieldPosition } = useFormScrollContext();
  return (
    <>
      {!!title && <FormSectionTitle text={label(title)} />}
      {fields.map((field) => (
        <View key={field.name} onLayout={({ nativeEvent }) => setFieldPosition?.(field.name, nativeEvent.layout.y)}>
          <FormRow field={field} />
        </View>
      ))}
    </>
  );
}

export function FormSectionTitle({ text }: { text: string }) {
  const styles = useStyle();
  return (
    <View style={styles.title}>
      <TextDefault H5 medium role="heading">
        {text}
      </TextDefault>
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  page: { flexGrow: 1, ...Alignment.PHlarge, ...Alignment.PBxLarge },
  title: { borderBottomWidth: 1, borderColor: colors.horizontalLineLight, ...Alignment.PTxLarge, ...Alignment.PBsmall },
}));
