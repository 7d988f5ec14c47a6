import { isValidElement, type ReactElement, type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { createStyleHook } from '@/theme/createStyleHook';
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
  /** A custom header element, or the props of a `SimpleHeader`, whose left button goes back by default. */
  header?: SimpleHeaderProps | ReactElement;
  /** Adds the bottom safe area as padding. Scrolling content needs it in its `contentContainerStyle` instead. */
  hasBottomInset?: boolean;
  /** Shown instead of the children while their data isn't available: a skeleton, a text or an error. */
  missingData?: MissingData | false;
  /** Covers the content with a loading overlay. The back button keeps working. */
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function ScreenLayout({ header, hasBottomInset = false, missingData, busy = false, style, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const styles = useStyle();
  return (
    <View style={styles.screen}>
      {isValidElement(header) ? (
        <View style={[styles.top, { paddingTop: top }]}>{header}</View>
      ) : (
        header && <SimpleHeader leftIcon={ICONS_NAME.BACK} {...header} rightDisabled={busy || header.rightDisabled} />
      )}
      <View style={[styles.content, hasBottomInset && { paddingBottom: bottom }, style]}>
        {missingData ? <MissingDataView {...missingData} /> : children}
        <LoadingLogo show={busy} />
      </View>
    </View>
  );
}

function MissingDataView({ skeleton, ...emptyViewProps }: MissingData) {
  return skeleton ? <SkeletonPlaceholder>{skeleton}</SkeletonPlaceholder> : <EmptyView {...emptyViewProps} />;
}

const useStyle = createStyleHook(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  top: { backgroundColor: colors.headerBackground },
  content: { flex: 1 },
}));
