import type { VariablesOf } from 'gql.tada';
import { useEffect, useEffectEvent } from 'react';
import type { GraphQLDocument } from '@/graphql/client';
import { CLIENT } from '@/graphql/clients';
import { ON_DELIVERY_ACCEPTED, ON_DELIVERY_STATUS_CHANGE } from '@/graphql/main/deliveries';
import type { DeliveryFeed } from '../model/delivery';

interface SubscriberProps {
  delivery: { id: string };
  onFeedReceived: (event: { feed: DeliveryFeed }) => void;
}

export function OnDeliveryStatusChangeSubscriber(props: SubscriberProps) {
  useFeed(ON_DELIVERY_STATUS_CHANGE, 'onDeliveryStatusChange', props);
  return null;
}

export function OnDeliveryAcceptedSubscriber(props: SubscriberProps) {
  useFeed(ON_DELIVERY_ACCEPTED, 'onDeliveryAccepted', props);
  return null;
}

/** Listens for as long as its screen is on the stack, also under other screens. Errors are dropped. */
function useFeed<Field extends string>(
  document: GraphQLDocument<Record<Field, DeliveryFeed | null>, VariablesOf<typeof ON_DELIVERY_ACCEPTED>>,
  field: Field,
  { delivery: { id }, onFeedReceived }: SubscriberProps,
) {
  const receive = useEffectEvent((feed: DeliveryFeed | null) => feed && onFeedReceived({ feed }));
  useEffect(
    () =>
      CLIENT.subscribe(document, { input: { delivery: { id } } }, { next: (data) => receive(data[field]), error() {} }),
    [document, field, id],
  );
}
