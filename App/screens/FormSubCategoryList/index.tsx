import type { ScreenProps } from '@/navigation/params';
import { AdType } from './AdType';
import { FilterType } from './FilterType';

export default function FormSubCategoryList(props: ScreenProps<'FormSubCategoryListScreen'>) {
  return props.route.params.isFilter ? <FilterType {...props} /> : <AdType {...props} />;
}
