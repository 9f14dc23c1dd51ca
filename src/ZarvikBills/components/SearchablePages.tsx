import { type ReactElement, useEffect, useState } from 'react';
import { FlatList, type ImageSourcePropType, RefreshControl, StyleSheet, View } from 'react-native';
import { type Page, usePagedRows } from '@/common/hooks/usePagedRows';
import { Button } from '@/common/kit/Button';
import { EmptyList, LoadingIndicator, SearchInput, SomethingWentWrong } from '@/common/presets/billsload/kit';
import { empty_search } from '@/common/presets/billsload/pictures';
import { COLOR } from '@/common/theme/standard';

interface EmptyText {
  imageSrc: ImageSourcePropType;
  label: string;
  message: string;
}

export interface PagesHandle {
  refresh: () => void;
  /** Takes a row out of what is shown. */
  remove: (id: string) => void;
}

interface SearchablePagesProps<Row, Info extends { hasNextPage: boolean }> {
  /** Gets a page: of the whole list, or of what a search finds. */
  ask: (search: string, after?: Info) => Promise<Page<Row, Info>>;
  placeholder: string;
  empty: EmptyText;
  /** Stands under "No Results Found". */
  emptySearch: string;
  renderRow: (row: Row, pages: PagesHandle) => ReactElement;
}

/** How long somebody pauses before their search begins, in milliseconds. */
const TYPING_PAUSE = 1000;

/** A list that comes in pages, with a search field above it. */
export function SearchablePages<Row extends { node: { id: string } }, Info extends { hasNextPage: boolean }>({
  ask,
  placeholder,
  empty,
  emptySearch,
  renderRow,
}: SearchablePagesProps<Row, Info>) {
  const [search, setSearch] = useState('');
  const [refreshing, setRefreshing] = useState(false);
  const list = usePagedRows<Row, Info>((after) => ask('', after));
  const found = usePagedRows<Row, Info>((after) => ask(search, after));
  const shown = search === '' ? list : found;

  useEffect(() => {
    if (search === '') {
      // Also when a search ends, since a form that it led to may have changed the list.
      list.reload();
      return;
    }
    const timer = setTimeout(found.reload, TYPING_PAUSE);
    return () => clearTimeout(timer);
  }, [search, list.reload, found.reload]);

  function change(text: string) {
    found.clear();
    setSearch(text);
  }

  async function refresh() {
    setRefreshing(true);
    await shown.reload();
    setRefreshing(false);
  }

  const handle: PagesHandle = {
    refresh,
    remove: (id) => {
      list.remove(id);
      found.remove(id);
    },
  };

  return (
    <View style={styles.screen}>
      {(list.rows.length > 0 || search !== '') && (
        <SearchInput
          search={search}
          onChangeText={change}
          onClear={() => change('')}
          placeholder={placeholder}
          containerStyle={styles.search}
        />
      )}
      {shown.error ? (
        <SomethingWentWrong error={shown.error} onRefetch={refresh} />
      ) : !shown.isLoaded ? (
        <LoadingIndicator isLoading isFlex />
      ) : (
        <FlatList
          data={shown.rows}
          keyExtractor={({ node }) => node.id}
          renderItem={({ item }) => renderRow(item, handle)}
          refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} colors={[COLOR.ORANGE]} />}
          // A page that didn't come waits for its button: the list's end would ask for it again and again.
          onEndReached={shown.nextFailed ? undefined : shown.loadMore}
          onEndReachedThreshold={0.3}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.rows}
          ListEmptyComponent={
            search === '' ? (
              <EmptyList {...empty} />
            ) : (
              <EmptyList imageSrc={empty_search} label="No Results Found" message={emptySearch} />
            )
          }
          ListFooterComponent={
            shown.nextFailed ? (
              <Button kind="text" label="Try again" delay={0} onPress={shown.loadMore} />
            ) : (
              <LoadingIndicator isLoading={shown.pageInfo?.hasNextPage} size="small" />
            )
          }
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR.WHITE },
  search: { marginHorizontal: 16, marginVertical: 12 },
  rows: { flexGrow: 1, paddingBottom: 16 },
});
