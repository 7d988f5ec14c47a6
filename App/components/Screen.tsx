import { isValidElement, type ReactElement, type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { themedStyles } from '@/theme/themedStyles';
import { SimpleHeader, type SimpleHeaderProps } from './headers/SimpleHeader';
import { EmptyView } from './lists/EmptyView';
import { LoadingLogo } from './loaders/LoadingLogo';
import { SkeletonPlaceholder } from './skeletons/SkeletonPlaceholder';

interface Missing {
  /** While it loads, the shape of what comes. */
  skeleton?: ReactElement | false;
  /** There is none, in the screen's own words. */
  text?: string;
  /** Why it did not come. */
  error?: string;
  onRetry?: () => void;
}

interface Props {
  /** The title, and the buttons beside it (the left one leads back unless told otherwise); or a header of another kind. */
  header?: SimpleHeaderProps | ReactElement;
  /** Ends above the phone's home line. What scrolls goes on below it, and leaves room at its own end. */
  aboveHomeLine?: boolean;
  /** What the screen lives on is not there: this stands in the place of its content. */
  missing?: Missing | false;
  /** Something is on its way: it covers the content, and leaves the way back open. */
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** What every screen stands on. */
export function Screen({ header, aboveHomeLine = false, missing, busy = false, style, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const styles = useStyle();
  return (
    <View style={styles.screen}>
      {isValidElement(header) ? (
        <View style={[styles.top, { paddingTop: top }]}>{header}</View>
      ) : (
        header && <SimpleHeader leftIcon={ICONS_NAME.BACK} {...header} rightDisabled={busy || header.rightDisabled} />
      )}
      <View style={[styles.content, aboveHomeLine && { paddingBottom: bottom }, style]}>
        {missing ? <Substitute {...missing} /> : children}
        <LoadingLogo show={busy} />
      </View>
    </View>
  );
}

const Substitute = ({ skeleton, ...reason }: Missing) =>
  skeleton ? <SkeletonPlaceholder>{skeleton}</SkeletonPlaceholder> : <EmptyView {...reason} />;

const useStyle = themedStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  top: { backgroundColor: colors.headerBackground },
  content: { flex: 1 },
}));
