import { useElapsed } from '@/common/hooks/useTimeout';
import { SearchLoadingIndicator } from '@/common/kit/Shimmer';
import { GET_SEARCH_LOAD_ITEMS } from '@/graphql/billsload/load';
import { ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT } from '@/graphql/clients';
import { useQuery } from '@/graphql/useRequest';
import { NoResults, SomethingWentWrong } from '../kit';
import { ItemScroll } from './ItemScroll';
import { LoadDetails } from './LoadDetails';
import { useVerify } from './VerifyContext';

const TYPING_PAUSE = 500;

/** The items of a network that match one text. Give each text its own `key`, so that typing starts a new pause. */
export function SearchResults({ networkId, searchKey }: { networkId: string; searchKey: string }) {
  const { renewSelected } = useVerify();
  const isTyping = !useElapsed(TYPING_PAUSE);
  const { data, error, loading, refetch } = useQuery(GET_SEARCH_LOAD_ITEMS, {
    client: ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT,
    policy: 'cache-and-network',
    variables: { input: { networkId, searchKey } },
    skip: isTyping,
    rereads: true,
    onCompleted: ({ getSearchLoadItems }) => renewSelected(getSearchLoadItems),
  });

  if (!data) return error ? <SomethingWentWrong error={error} onRefetch={refetch} /> : <SearchLoadingIndicator />;
  return (
    <ItemScroll loading={loading} isOld={Boolean(error)} onRefresh={refetch}>
      {data.getSearchLoadItems.map((item) => (
        <LoadDetails key={item.id} item={item} onFavoriteChanged={refetch} />
      ))}
      {data.getSearchLoadItems.length === 0 && <NoResults />}
    </ItemScroll>
  );
}
