import { useEffect, useState } from 'react';
import { findPlaceFromText, type PlaceCandidate } from '@/graphql/mapsWeb';
import { onceAnswered } from '@/utils/waits';
import { SearchSheet } from './SearchSheet';

export const STREET_PROMPT = 'Address(House #, Street, Village)';

interface AddressFinderModalProps {
  isVisible: boolean;
  setVisible: (isVisible: boolean) => void;
  setLocation: (candidate: PlaceCandidate) => void;
}

export function AddressFinderModal({ isVisible, setVisible, setLocation }: AddressFinderModalProps) {
  const [text, setText] = useState('');
  const [candidates, setCandidates] = useState<PlaceCandidate[]>([]);

  useEffect(() => {
    if (text === '') return;
    return onceAnswered(findPlaceFromText(text), (found) => found && setCandidates(found));
  }, [text]);

  function finish() {
    setText('');
    setCandidates([]);
    setVisible(false);
  }

  return (
    <SearchSheet
      visible={isVisible}
      placeholder={STREET_PROMPT}
      autoFocus
      text={text}
      onChangeText={setText}
      rows={candidates}
      labelOf={({ formatted_address }) => formatted_address}
      onPick={(candidate) => {
        setLocation(candidate);
        finish();
      }}
      onClose={() => setVisible(false)}
      onBack={finish}
    />
  );
}
