import { VectorIcon } from '@/components/icons/VectorIcon';
import { ICON_TYPES, type IconFont } from '@/config/CommonEnums';
import { createStyleHook } from '@/theme/createStyleHook';
import { Touchable } from './Touchable';

type Props = { onPress: () => void; label: string; iconName?: string; iconType?: IconFont; iconSize?: number };

export function FloatingButton(props: Props) {
  const { onPress, label, iconName = 'gift', iconType = ICON_TYPES.AntDesign, iconSize = 24 } = props;
  const styles = useStyle();
  return (
    <Touchable aria-label={label} onPress={onPress} style={styles.button}>
      <VectorIcon name={iconName} iconType={iconType} size={iconSize} color={styles.icon.color} />
    </Touchable>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  button: {
    position: 'absolute',
    right: 10,
    bottom: 120,
    zIndex: 999,
    width: 40,
    height: 40,
    borderRadius: 50,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.fabBackground,
    boxShadow: `0px 3px 5px ${colors.shadedBackground}`,
  },
  icon: { color: colors.white },
}));
