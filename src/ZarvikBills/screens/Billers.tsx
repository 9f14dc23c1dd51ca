import type { Cursors } from '@/common/lists/cursors';
import type { PagePosition } from '@/common/lists/pager';
import { SearchablePages } from '@/common/lists/SearchablePages';
import { useParams } from '@/common/navigation/hooks';
import { useHeader } from '@/common/presets/billsload/useHeader';
import { BillerRow } from '../components/BillerRow';
import { useOpenBiller } from '../hooks/useOpenBiller';
import { getBillers } from '../model/billerPages';

/** The billers of one type, or all of them. */
export function Billers() {
  const { billType } = useParams<'ZarvikBiller'>();
  useHeader({ title: billType.name });
  const openForm = useOpenBiller();
  return (
    <SearchablePages
      fetchPage={(search, position: PagePosition<Cursors>) => getBillers(billType.id, search, position)}
      placeholder="What bill do you have to pay?"
      empty={{
        imageSrc: require('@/assets/wallet/images/empty-screens/empty-list.png'),
        label: 'No Biller Found',
        message: 'There is no assigned biller at the moment.',
      }}
      emptySearch="Try to search something similar."
      renderRow={({ node }) => (
        <BillerRow
          biller={node}
          formParams={{ billItemId: node.id, billType, itemCode: node.itemCode }}
          openForm={openForm}
        />
      )}
    />
  );
}
