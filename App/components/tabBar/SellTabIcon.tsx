import { View } from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { ICON_TYPES } from '@/config/CommonEnums';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';

export function SellTabIcon() {
  const styles = useStyle();
  return (
    <View style={styles.outer}>
      <View style={styles.ring}>
        <View style={styles.disc}>
          <VectorIcon
            iconType={ICON_TYPES.AntDesign}
            name="plus"
            size={Metrics.icons.medium}
            color={styles.plus.color}
          />
        </View>
      </View>
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  outer: {
    position: 'absolute',
    top: -24,
    width: 65,
    height: 65,
    borderRadius: 40,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.cardContainer,
  },
  ring: {
    width: 60,
    height: 60,
    padding: 8,
    borderRadius: 40,
    backgroundColor: colors.cardContainer,
    shadowColor: colors.shadowColor,
    shadowOffset: { width: 0, height: -10 },
    shadowOpacity: 0.06,
    shadowRadius: 1,
    elevation: 0,
  },
  disc: {
    flex: 1,
    borderRadius: 40,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primary,
    shadowColor: colors.blackFontColor,
    shadowOffset: { width: 1, height: 3 },
    shadowOpacity: 0.3,
    shadowRadius: 3,
    elevation: 5,
  },
  plus: { color: colors.background },
}));
