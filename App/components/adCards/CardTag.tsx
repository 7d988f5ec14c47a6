import { memo } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { TextDefault } from '@/components/typography/TextDefault';
import { useTranslation } from '@/i18n/translate';
import type { AdCardRecord } from '@/services/records/adCards';
import { createStyleHook } from '@/theme/createStyleHook';
import { isPropertyForSale } from '@/utils/checks';

type Props = {
  categoryname?: AdCardRecord['zelNextCategory'];
  categoryId?: AdCardRecord['propertyCategoryId'];
  isReadyToMove?: boolean;
  isSearchResults?: boolean;
  containerStyles?: StyleProp<ViewStyle>;
  textProps?: StyleProp<TextStyle>;
};

/** Tag for search results that tells whether a property for sale is ready to move in or off-plan. */
export const CardTag = memo(function CardTag(props: Props) {
  const { categoryname: backEndId, categoryId, isReadyToMove, isSearchResults = false } = props;
  const { t } = useTranslation('adForm');
  const styles = useStyle();
  // Cars have no `categoryId`. Ads of the main site have no `backEndId`, and their category IDs mean something else.
  const isForSale = !!backEndId && isPropertyForSale(Number(categoryId));
  if (!isSearchResults || !isForSale || isReadyToMove == null) return null;
  return (
    <View style={[styles.tag, props.containerStyles]}>
      <TextDefault numberOfLines={1} style={[styles.text, props.textProps]}>
        {t(isReadyToMove ? 'readyToMoveIn' : 'property_offPlan')}
      </TextDefault>
    </View>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  tag: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    marginVertical: 3,
    paddingHorizontal: 6,
    paddingVertical: 1,
    borderWidth: 0.5,
    borderRadius: 5,
    borderColor: colors.primary,
    backgroundColor: colors.lightBackgroundColor,
  },
  text: { color: colors.primary, fontSize: 14, fontWeight: '600' },
}));
