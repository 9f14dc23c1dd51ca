import { BookingSuccessModal, type BookingSuccessModalProps } from '@/delivery/components/BookingSuccessModal';

export function BookingOverlay(props: Omit<BookingSuccessModalProps, 'title'>) {
  return <BookingSuccessModal {...props} title="Your order has been booked." />;
}
