import { memo, useState } from 'react';
import { View } from 'react-native';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { optionName } from '@/i18n/optionName';
import type { Id } from '@/services/records/schema';
import { SubcategoryAccordionSelector } from '@/store/categories/treeSelectors';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { ListItemRow } from './ListItemRow';
import type { PressHandlerFactory, SubCategoryItem } from './subCategoryTypes';

type Props = { subCategoryArray?: readonly SubCategoryItem[]; navigate?: PressHandlerFactory; categoryId?: Id };

/** List of sub-categories that expand to show their children. Only one is expanded at a time. */
export const AccordionListGroup = memo(function AccordionListGroup(props: Props) {
  const { subCategoryArray = [], navigate: createPressHandler, categoryId = '' } = props;
  const styles = useStyle();
  const initiallyOpenId = useAppSelector((state) => SubcategoryAccordionSelector(state, categoryId));
  const [openId, setOpenId] = useState(initiallyOpenId);
  return subCategoryArray.map(({ subCategoryId, subCategoryName, translation, subcategoriesArray = [] }) => {
    const id = String(subCategoryId);
    const title = optionName({ name: subCategoryName, translation });
    const isOpen = id === openId;
    return (
      <View key={id}>
        <Touchable aria-expanded={isOpen} onPress={() => setOpenId(isOpen ? '' : id)} style={styles.header}>
          <TextDefault normal medium style={styles.title}>
            {title}
          </TextDefault>
          <VectorIcon
            name="arrow-right"
            size={Metrics.icons.tiny}
            color={styles.title.color}
            style={isOpen ? styles.up : styles.down}
          />
        </Touchable>
        {isOpen &&
          subcategoriesArray.map((child) => {
            const childTitle = optionName(child);
            const hasChildren = false;
            // The press handler of a child also gets the ID and title of its parent.
            const handlePress = createPressHandler?.([subCategoryId, child.id], [title, childTitle], hasChildren);
            return (
              <ListItemRow
                key={child.id}
                title={childTitle}
                showCount={false}
                btnStyle={Alignment.PLlarge}
                onTapped={handlePress}
              />
            );
          })}
      </View>
    );
  });
});

const useStyle = createStyleHook(({ colors }) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 0.3,
    borderColor: colors.horizontalLineSame,
    ...Alignment.PLlarge,
    ...Alignment.PRmedium,
    ...Alignment.PVmedium,
  },
  title: { flex: 1, color: colors.mainFontColor },
  down: { transform: [{ rotate: '90deg' }] },
  up: { transform: [{ rotate: '-90deg' }] },
}));
