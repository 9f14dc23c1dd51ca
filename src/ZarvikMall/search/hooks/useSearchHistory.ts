import { showToast } from '@/platform/toast';
import { useAppDispatch, useAppSelector } from '@/store';

const SHOWN_ENTRIES = 5;

/** One history for the whole shop and all its stores. */
export function useSearchHistory() {
  const dispatch = useAppDispatch();
  const texts = useAppSelector((state) => state.zarvikMall.searchHistory);
  return {
    newest: texts.slice(0, SHOWN_ENTRIES),
    remember(text: string) {
      if (text) dispatch({ type: 'CREATE_SEARCH_HISTORY_SESSION', action: 'push', payload: text });
    },
    clear() {
      dispatch({ type: 'CREATE_SEARCH_HISTORY_SESSION', action: 'clear' });
      showToast('Cleared search history');
    },
  };
}
