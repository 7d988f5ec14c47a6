import type { ScreenProps } from '@/navigation/params';
import { PostingSubCategoryPicker } from './PostingSubCategoryPicker';
import { SearchSubCategoryPicker } from './SearchSubCategoryPicker';

export default function FormSubCategoryList(props: ScreenProps<'FormSubCategoryListScreen'>) {
  return props.route.params.isFilter ? <SearchSubCategoryPicker {...props} /> : <PostingSubCategoryPicker {...props} />;
}
