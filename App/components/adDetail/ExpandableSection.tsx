import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { TransparentButton } from '@/components/buttons/TransparentButton';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';

type Props<Item> = {
  title: string;
  items: readonly Item[];
  /** Number of items to show before the user taps "View more". */
  initialCount: number;
  children: (visibleItems: readonly Item[]) => ReactNode;
};

/** A titled section that shows only its first items until it is expanded. Renders nothing without items. */
export function ExpandableSection<Item>({ title, items, initialCount, children }: Props<Item>) {
  const [isOpen, setOpen] = useState(false);
  if (!items.length) return null;
  return (
    <View>
      <SectionTitle>{title}</SectionTitle>
      {children(isOpen ? items : items.slice(0, initialCount))}
      {items.length > initialCount && (
        <TransparentButton
          title={t(isOpen ? 'detailedScreen:viewLess' : 'detailedScreen:viewMore')}
          viewProps={{ width: 'auto', minWidth: 160, alignSelf: 'center' }}
          onPress={() => setOpen(!isOpen)}
        />
      )}
    </View>
  );
}

export const SectionTitle = ({ children }: { children: string }) => (
  <TextDefault H6 semiBold role="heading" style={[Alignment.PHmedium, Alignment.MTlarge, Alignment.MBxSmall]}>
    {children}
  </TextDefault>
);
