import { Dialog } from '@/common/kit/DialogCard';

export const PEP_DEFINITION =
  'A Politically Exposed Person (PEP) is a present or past senior official in any branch of a foreign government, whether elected or not; a senior official of a major foreign political party; or a senior executive of a foreign state-owned enterprise. Entities set up for such a person count too, as do their immediate family (spouse, parents, siblings, children, parents-in-law and siblings-in-law) and people who are publicly known as their close personal or professional associates.';

export function AboutPEPModal({ visible, setVisible }: { visible: boolean; setVisible: (visible: boolean) => void }) {
  const close = () => setVisible(false);
  return (
    <Dialog
      visible={visible}
      backdropOpacity={0.7}
      onBack={close}
      message={PEP_DEFINITION}
      buttons={[{ label: 'OK', onPress: close }]}
    />
  );
}
