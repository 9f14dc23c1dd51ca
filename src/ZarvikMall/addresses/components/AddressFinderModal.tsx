import { useEffect, useState } from 'react';
import { findPlaceFromText, type PlaceCandidate } from '@/graphql/mapsWeb';
import { onResolved } from '@/utils/timeouts';
import { SearchSheet } from './SearchSheet';

export const STREET_PLACEHOLDER = 'Address(House #, Street, Village)';

interface AddressFinderModalProps {
  isVisible: boolean;
  setVisible: (isVisible: boolean) => void;
  setLocation: (candidate: PlaceCandidate) => void;
}

export function AddressFinderModal({ isVisible, setVisible, setLocation }: AddressFinderModalProps) {
  const [text, setText] = useState('');
  const [retryCount, setRetryCount] = useState(0);
  const [result, setResult] = useState<{ searchKey: string; candidates?: PlaceCandidate[] }>();
  const query = text.trim();
  // Changes with each retry too, so that the failed result is no longer shown.
  const searchKey = `${retryCount} ${query}`;
  const currentResult = result?.searchKey === searchKey ? result : undefined;

  useEffect(() => {
    if (query === '') return;
    return onResolved(findPlaceFromText(query), (candidates) => setResult({ searchKey, candidates }));
  }, [query, searchKey]);

  function clearAndClose() {
    setText('');
    setVisible(false);
  }

  return (
    <SearchSheet
      visible={isVisible}
      placeholder={STREET_PLACEHOLDER}
      autoFocus
      text={text}
      onChangeText={setText}
      rows={currentResult?.candidates ?? []}
      loading={query !== '' && !currentResult}
      retry={currentResult && !currentResult.candidates ? () => setRetryCount(retryCount + 1) : undefined}
      labelOf={({ formatted_address }) => formatted_address}
      onPick={(candidate) => {
        setLocation(candidate);
        clearAndClose();
      }}
      // Unlike the phone's back button, the close button keeps the text for the next time.
      onClose={() => setVisible(false)}
      onBack={clearAndClose}
    />
  );
}
