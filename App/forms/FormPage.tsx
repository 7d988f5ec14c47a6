import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useScrollViewRef } from '@/components/hooks/useScrollViewRef';
import { TextDefault } from '@/components/typography/TextDefault';
import { afterInteractions } from '@/platform/interactions';
import { Alignment } from '@/theme/alignment';
import { themedStyles } from '@/theme/themedStyles';
import { useFormParts, useFormState } from './FormContext';
import { FormRow } from './FormRow';
import { FormScrollContext, useFormScroll } from './formScroll';
import type { FormFieldSpec } from './formSpec';

const ROOM_ABOVE = 20;

/** A page of a form. When a check stops at one of its fields, it brings that into sight. */
export function FormPage({ children }: { children: ReactNode }) {
  const styles = useStyle();
  const { scrollRef, scrollYRef, onScroll } = useScrollViewRef();
  const [scroll] = useState(() => {
    const places = new Map<string, number>();
    let wanted = '';
    const show = () => {
      const y = places.get(wanted);
      if (y === undefined) return;
      wanted = '';
      scrollRef.current?.scrollTo({ y: Math.max(0, y - ROOM_ABOVE) });
    };
    return {
      scrollRef,
      scrollYRef,
      place(field: string, y: number) {
        places.set(field, y);
        show();
      },
      /** Waits for a page that has just been opened. */
      bring(field: string) {
        wanted = field;
        return afterInteractions(show);
      },
    };
  });
  const failed = useFormState((form) => form.failed);
  useEffect(() => failed && scroll.bring(failed.field), [failed, scroll]);
  return (
    <FormScrollContext value={scroll}>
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

/** Fields in their order, below their heading if they have one. They stand on the page itself, where it can find them. */
export function FormFields({ title, fields }: { title?: string; fields: readonly FormFieldSpec[] }) {
  const { label } = useFormParts();
  const { place } = useFormScroll();
  return (
    <>
      {!!title && <FormTitle text={label(title)} />}
      {fields.map((field) => (
        <View key={field.name} onLayout={({ nativeEvent }) => place?.(field.name, nativeEvent.layout.y)}>
          <FormRow field={field} />
        </View>
      ))}
    </>
  );
}

export function FormTitle({ text }: { text: string }) {
  const styles = useStyle();
  return (
    <View style={styles.title}>
      <TextDefault H5 medium role="heading">
        {text}
      </TextDefault>
    </View>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  page: { flexGrow: 1, ...Alignment.PHlarge, ...Alignment.PBxLarge },
  title: { borderBottomWidth: 1, borderColor: colors.horizontalLineLight, ...Alignment.PTxLarge, ...Alignment.PBsmall },
}));
