import { Fragment, memo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Pressable } from '@/components/Pressable';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';

type Props = {
  totalStep?: number;
  currentStep?: number;
  /** Index of the furthest step that the user has reached. */
  activeStep?: number;
  disabled?: boolean;
  /** Called with the tapped step. */
  clickAction?: (step: number, currentStep: number) => void;
  rowStyle?: StyleProp<ViewStyle>;
};

/**
 * Progress bar of a multi-page form. The user can go back to earlier steps, and forward again up to `activeStep`, the
 * furthest one that he has reached.
 */
export const ProgressView = memo(function ProgressView(props: Props) {
  const { totalStep = 4, currentStep = 0, activeStep = 0, disabled = false, clickAction, rowStyle } = props;
  const styles = useStyle();
  const steps = Array.from({ length: totalStep }, (_, step) => step);
  const getIconName = (step: number) => {
    if (step === currentStep) return 'current';
    return step <= activeStep ? 'done' : 'pending';
  };
  return (
    <View style={[styles.row, rowStyle]}>
      {steps.map((step) => (
        <Fragment key={step}>
          {step > 0 && (
            <View style={styles.gap}>
              <View style={[styles.line, step <= activeStep && styles.solid]} />
            </View>
          )}
          <Pressable
            role="button"
            aria-label={t('spoken:step', { step: step + 1, total: totalStep })}
            aria-selected={step === currentStep}
            disabled={disabled || step > activeStep || step === currentStep}
            hitSlop={7}
            onPress={() => clickAction?.(step, currentStep)}
          >
            <VectorIcon name={getIconName(step)} size={Metrics.icons.medium} />
          </Pressable>
        </Fragment>
      ))}
    </View>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
    zIndex: 10,
    ...Alignment.Plarge,
  },
  // React Native can only draw dashed borders on all four sides of a view. This style hides all but the top border of
  // `line`.
  gap: { flex: 1, height: 1, overflow: 'hidden' },
  line: { height: 2, borderWidth: 1, borderStyle: 'dashed', borderColor: colors.primary },
  solid: { borderStyle: 'solid' },
}));
