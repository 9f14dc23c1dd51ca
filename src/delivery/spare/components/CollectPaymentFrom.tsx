import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { Alert } from '@/platform/alert';
import { OPTION_ROW, OptionBox } from './OptionBox';

/** The sender or the recipient. */
type Payer = 'S' | 'R';

interface CollectPaymentFromProps {
  initialValue: Payer;
  onSelect: (payer: Payer) => void;
  /** Whether the order is cash on delivery, for which the recipient always pays. */
  isCOD: boolean;
}

export function CollectPaymentFrom({ initialValue, onSelect, isCOD }: CollectPaymentFromProps) {
  const [payer, setPayer] = useState(initialValue);

  function choose(chosen: Payer) {
    setPayer(chosen);
    onSelect(chosen);
  }

  function handlePress(pressed: Payer) {
    if (!isCOD) choose(pressed);
    else if (pressed === 'S') Alert.alert('', 'Cannot collect payment from Sender for Cash on Deliveries.');
  }

  const switchToRecipient = useEffectEvent(() => payer === 'S' && choose('R'));
  useEffect(() => {
    if (isCOD) switchToRecipient();
  }, [isCOD]);

  return (
    <View style={OPTION_ROW}>
      <OptionBox icon="map-marker-alt" label="Sender" chosen={payer === 'S'} onPress={() => handlePress('S')} />
      <OptionBox icon="map-pin" label="Recipient" chosen={payer === 'R'} onPress={() => handlePress('R')} />
    </View>
  );
}
