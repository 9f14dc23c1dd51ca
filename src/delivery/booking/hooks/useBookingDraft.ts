import { useEffect, useState } from 'react';
import { useToday } from '@/common/hooks/useToday';
import { useAlert } from '@/common/overlay/AlertProvider';
import { useAppSelector } from '@/store';
import { type BookingKind, type DeliveryEntryParams, type DraftStop, withPickUp } from '../model/draft';
import { openBooking, SCHEDULE_PASSED } from '../model/opening';
import { type PickUp, pickUpText } from '../model/pickUpTime';

export const PICK_UP_PLACEHOLDER = 'Enter pick up location';
export const DROP_OFF_PLACEHOLDER = 'Enter drop off location';

/** The draft of the screen that starts a booking. Every change starts from the draft as it is then. */
export function useBookingDraft(kind: BookingKind, params: DeliveryEntryParams) {
  const alert = useAlert();
  const user = useAppSelector((state) => state.session.user);
  const defaultAddress = useAppSelector((state) => state.superApp.defaultAddress);
  const [opening] = useState(() => openBooking(kind, params, user, defaultAddress));
  const [orderData, setOrderData] = useState(opening.orderData);
  const [pickUp, setPickUp] = useState(opening.pickUp);
  useToday();

  useEffect(() => {
    if (opening.hasPassed) alert({ message: SCHEDULE_PASSED });
  }, [opening, alert]);

  return {
    orderData,
    setOrderData,
    pickUpText: pickUpText(pickUp),
    storesAround: opening.storesAround,
    setSenderStop: (senderStop: DraftStop) => setOrderData((draft) => ({ ...draft, senderStop })),
    setRecipientStop: (stop: DraftStop) => setOrderData((draft) => ({ ...draft, recipientStop: [stop] })),
    setPickUp(chosen: PickUp) {
      setPickUp(chosen);
      setOrderData((draft) => withPickUp(draft, chosen.time));
    },
  };
}
