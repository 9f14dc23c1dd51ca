import { useState } from 'react';
import { ScrollView } from 'react-native';
import { NO_SELECTION } from '@/common/errors/fieldErrors';
import { FoodButton } from '@/ZarvikFood/components/buttons';
import { Modal, ModalBody, ModalFooter, ModalHeader, ModalTitle } from '@/ZarvikFood/components/modal';
import { Fill, Small } from '@/ZarvikFood/components/primitives';
import { RadioButton } from '@/ZarvikFood/components/RadioButton';
import { cancellationReasons } from '@/ZarvikFood/model/orders';
import { FOOD_COLOR } from '@/ZarvikFood/theme';

interface OrderCancellationModalProps {
  isVisible: boolean;
  serviceType?: string;
  onCancel: () => void;
  onConfirm: (reason: string) => void;
}

export function OrderCancellationModal({ isVisible, serviceType, onCancel, onConfirm }: OrderCancellationModalProps) {
  const [selected, setSelected] = useState('');
  const [hasError, setError] = useState(false);

  function cancel() {
    setSelected('');
    setError(false);
    onCancel();
  }

  function confirm() {
    setError(!selected);
    if (selected) onConfirm(selected);
  }

  return (
    <Modal isVisible={isVisible} borderRadius={15}>
      <ModalHeader>
        <ModalTitle align="left" size={18}>
          Reason for cancelling
        </ModalTitle>
      </ModalHeader>
      <ModalBody>
        <ScrollView>
          {cancellationReasons(serviceType).map((reason) => (
            <RadioButton
              key={reason}
              title={reason}
              checked={reason === selected}
              onPress={() => setSelected(reason)}
            />
          ))}
        </ScrollView>
        {hasError && <Small color={FOOD_COLOR.red}>{NO_SELECTION}</Small>}
      </ModalBody>
      <ModalFooter>
        <Fill>
          <FoodButton buttonText="Cancel" type="secondary" onPress={cancel} />
        </Fill>
        <Fill>
          <FoodButton buttonText="Confirm" onPress={confirm} delay={selected ? 2000 : 0} />
        </Fill>
      </ModalFooter>
    </Modal>
  );
}
