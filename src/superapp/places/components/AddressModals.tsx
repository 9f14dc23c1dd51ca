import type { ImageSourcePropType } from 'react-native';
import { Dialog } from '@/common/kit/DialogCard';

export type AddressOperation = 'CREATE' | 'UPDATE' | 'DELETE' | '';
export type AddressNotice = 'DeleteDefault' | 'MaxAddressReached' | '';

type Texts = readonly [title: string, message: string];

const SAVED: Texts = ['Address Saved', 'New address has been saved successfully.'];
const NO_TEXTS: Texts = ['', ''];

const CONFIRMATIONS: Record<AddressOperation, Texts> = {
  CREATE: SAVED,
  UPDATE: ['Update Saved Address', 'You are about to update your saved address. Are you sure you want to proceed?'],
  DELETE: ['Delete Saved Address', 'You are about to delete your saved address. Are you sure you want to proceed?'],
  '': NO_TEXTS,
};

const SUCCESSES: Record<AddressOperation, Texts> = {
  CREATE: SAVED,
  UPDATE: ['Address Updated', 'Address has been updated successfully.'],
  DELETE: ['Address Deleted', 'Saved address has been deleted successfully.'],
  '': NO_TEXTS,
};

const NOTICES: Record<AddressNotice, Texts> = {
  DeleteDefault: [
    'Delete Saved Address',
    'You cannot delete default address. You may select or create a new default address to continue.',
  ],
  MaxAddressReached: ['Maximum Saved Address', 'You have reached the maximum number of saved address.'],
  '': NO_TEXTS,
};

interface NoticeProps {
  visible: boolean;
  onSubmit: () => void;
}

interface QuestionProps extends NoticeProps {
  onReject: () => void;
}

export function ConfirmOperationAddressModal({
  operationType,
  ...questionProps
}: QuestionProps & { operationType: AddressOperation }) {
  return <AddressModal texts={CONFIRMATIONS[operationType]} buttons={['No', 'Yes']} {...questionProps} />;
}

export function SuccesOperationAddressModal({
  operationType,
  ...noticeProps
}: NoticeProps & { operationType: AddressOperation }) {
  const picture = require('@/assets/images/Sucess.png');
  return <AddressModal texts={SUCCESSES[operationType]} picture={picture} buttons={['OK']} {...noticeProps} />;
}

export function UnsaveEditModal(questionProps: QuestionProps) {
  const texts: Texts = [
    'Unsaved Edit',
    'You have unsaved edits in your saved address. Would you like discard these changes?',
  ];
  return <AddressModal texts={texts} buttons={['Cancel', 'Discard']} {...questionProps} />;
}

export function InfoAddressModal({ modalType, ...noticeProps }: NoticeProps & { modalType: AddressNotice }) {
  const picture = require('@/assets/images/warning.png');
  return <AddressModal texts={NOTICES[modalType]} picture={picture} buttons={['OK']} {...noticeProps} />;
}

interface AddressModalProps extends NoticeProps {
  texts: Texts;
  picture?: ImageSourcePropType;
  /** The last button submits, and the one before it rejects. */
  buttons: readonly [string] | readonly [string, string];
  onReject?: () => void;
}

function AddressModal({
  visible,
  texts: [title, message],
  picture = require('@/assets/images/alertQuestionmark.png'),
  buttons: [firstLabel, secondLabel],
  onSubmit,
  onReject,
}: AddressModalProps) {
  return (
    <Dialog
      visible={visible}
      // If there is a single button, the phone's back button does the same.
      onBack={onReject ?? onSubmit}
      picture={picture}
      title={title}
      message={message}
      buttons={
        secondLabel
          ? [
              { label: firstLabel, kind: 'outline', onPress: onReject, delay: 500 },
              { label: secondLabel, onPress: onSubmit, delay: 500 },
            ]
          : [{ label: firstLabel, onPress: onSubmit, delay: 500 }]
      }
    />
  );
}
