import { LoadingIndicator } from '@/common/kit/LoadingIndicator';
import { Page } from '@/common/kit/Page';
import { useParams } from '@/common/navigation/hooks';
import type { Key } from '@/graphql/mall/tada';
import { LandingSubHeader } from '@/ZarvikMall/components';
import { NothingFound } from '@/ZarvikMall/components/NothingFound';
import { FoundProducts } from '../components/FoundProducts';
import { TextList } from '../components/TextList';
import { useStoreSearch } from '../hooks/useStoreSearch';

export function ZarvikMallStoreSearch() {
  const { id } = useParams<'ZarvikMallStoreSearch'>();
  return <StoreSearch key={id} shopId={id} />;
}

function StoreSearch({ shopId }: { shopId: Key }) {
  const { text, history, pages, suggestions, searchFor, ...search } = useStoreSearch(shopId);
  return (
    <Page>
      <LandingSubHeader
        placeholder="Search in Store"
        focused
        initialValue={text}
        onSearch={search.changeText}
        onSubmit={search.submit}
      />
      {search.foundNothing && <NothingFound />}
      <LoadingIndicator isLoading={search.isSearching} isFlex />
      {suggestions.length > 0 && (
        <TextList
          title="Product"
          rows={suggestions.map(({ tags, images }) => ({ text: tags ?? '', picture: images?.[0]?.filename ?? null }))}
          onPick={searchFor}
        />
      )}
      {!text && (
        <TextList
          title="Search History"
          rows={history.recentTexts.map((entry) => ({ text: entry }))}
          onPick={searchFor}
          onClear={history.clear}
        />
      )}
      <FoundProducts pages={pages} kind="storeSearch" />
    </Page>
  );
}
