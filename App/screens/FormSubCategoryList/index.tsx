import type { ScreenProps } from '@/navigation/params';
import { AdType } from './AdType';
import { SearchSubCategoryPicker } from './SearchSubCategoryPicker';

export default function FormSubCategoryList(props: ScreenProps<'FormSubCategoryListScreen'>) {
  return props.route.params.isFilter ? <SearchSubCategoryPicker {...props} /> : <AdType {...props} />;
}
