import { showToast } from '@/platform/toast';
import { useAppDispatch, useAppSelector } from '@/store';

const MAX_SHOWN_TEXTS = 5;

/** The search history, which all searches in the shop share. */
export function useSearchHistory() {
  const dispatch = useAppDispatch();
  const texts = useAppSelector((state) => state.zarvikMall.searchHistory);
  return {
    recentTexts: texts.slice(0, MAX_SHOWN_TEXTS),
    add(text: string) {
      if (text) dispatch({ type: 'CREATE_SEARCH_HISTORY_SESSION', action: 'push', payload: text });
    },
    clear() {
      dispatch({ type: 'CREATE_SEARCH_HISTORY_SESSION', action: 'clear' });
      showToast('Cleared search history');
    },
  };
}
