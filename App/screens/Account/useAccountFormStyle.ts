import { Alignment } from '@/theme/alignment';
import { themedStyles } from '@/theme/themedStyles';

export const useAccountFormStyle = themedStyles(() => ({
  form: { ...Alignment.PHlarge, ...Alignment.PTlarge, ...Alignment.PBxLarge },
  row: { flexDirection: 'row', alignItems: 'center', gap: 15 },
  beside: { flex: 1 },
  centred: { alignItems: 'center', ...Alignment.PBsmall },
}));
