import { isValidElement, type ReactElement, type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { themedStyles } from '@/theme/themedStyles';
import { SimpleHeader, type SimpleHeaderProps } from './headers/SimpleHeader';
import { EmptyView } from './lists/EmptyView';
import { LoadingLogo } from './loaders/LoadingLogo';
import { SkeletonPlaceholder } from './skeletons/SkeletonPlaceholder';

interface MissingData {
  skeleton?: ReactElement | false;
  text?: string;
  error?: string;
  onRetry?: () => void;
}

interface Props {
  /** Props of the standard header, whose left button goes back by default, or a custom header. */
  header?: SimpleHeaderProps | ReactElement;
  /** Adds the bottom safe area as padding. Scrolling content needs it in its `contentContainerStyle` instead. */
  aboveHomeLine?: boolean;
  /** Replaces the children while their data is loading, missing or failed to load. */
  missing?: MissingData | false;
  /** Covers the content with a loading overlay. The back button keeps working. */
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Base layout of a screen: header, background, safe area, and a placeholder while data is missing. */
export function ScreenLayout({ header, aboveHomeLine = false, missing, busy = false, style, children }: Props) {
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
        {missing ? <MissingDataView {...missing} /> : children}
        <LoadingLogo show={busy} />
      </View>
    </View>
  );
}

const MissingDataView = ({ skeleton, ...emptyViewProps }: MissingData) =>
  skeleton ? <SkeletonPlaceholder>{skeleton}</SkeletonPlaceholder> : <EmptyView {...emptyViewProps} />;

const useStyle = themedStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  top: { backgroundColor: colors.headerBackground },
  content: { flex: 1 },
}));
