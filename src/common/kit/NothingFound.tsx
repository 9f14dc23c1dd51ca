import { StatusView } from './StatusView';

/** Stands in the place of a list in which a search finds nothing. */
export function NothingFound({ message = 'Try to search something similar.' }: { message?: string }) {
  return (
    <StatusView
      picture={require('@/assets/wallet/images/empty-screens/empty-search.png')}
      title="No Results Found"
      message={message}
    />
  );
}
