import { COLOR } from '@/common/theme/standard';
import { SearchContact } from '../../../booking/screens/SearchContact';

export function SearchContactScreen() {
  return <SearchContact pressTint={COLOR.WHITE_UNDERLAY} />;
}
