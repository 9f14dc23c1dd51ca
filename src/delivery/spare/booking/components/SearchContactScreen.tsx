import { COLOR } from '@/common/theme/standard';
import { SearchContact } from '@/delivery/booking/screens/SearchContact';

export function SearchContactScreen() {
  return <SearchContact pressTint={COLOR.WHITE_UNDERLAY} />;
}
