import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';

export const useAccountFormStyle = createStyleHook(() => ({
  form: { ...Alignment.PHlarge, ...Alignment.PTlarge, ...Alignment.PBxLarge },
  row: { flexDirection: 'row', alignItems: 'center', gap: 15 },
  column: { flex: 1 },
  centred: { alignItems: 'center', ...Alignment.PBsmall },
}));
