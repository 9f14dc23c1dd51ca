import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

const PLACE_FIELDS = graphql(`
  fragment PlaceFields on Place {
    formattedAddress
    location {
      latitude
      longitude
    }
    addressBreakdown {
      city
      province
      region
      country
      postal
    }
  }
`);

export type TripStop = ResultOf<typeof PLACE_FIELDS>;

export const TRIP_FIELDS = graphql(
  `
    fragment TripFields on Trip {
      consumer {
        mobileNumber
        name
      }
      consumerUserId
      driver {
        mobileNumber
        name
        rating
        vehicle {
          bodyColor
          plateNumber
          make
          model
        }
      }
      driverUserId
      fare {
        amount
        discount
        durationFee
        flatRate
        mileageFee
        surgeCharge
        total
        vouchers {
          name
        }
      }
      id
      logs {
        createdAt
        status
      }
      notes
      passengerCount
      paymentMethod
      route {
        bounds {
          northeast {
            latitude
            longitude
          }
          southwest {
            latitude
            longitude
          }
        }
        destinations {
          ...PlaceFields
        }
        distance {
          kilometer
          meter
        }
        duration {
          minute
          second
        }
        legs {
          steps {
            polyline {
              points
            }
          }
        }
        origin {
          ...PlaceFields
        }
      }
      status
      tag
      cancellation {
        initiatedBy
        reason
        charge {
          amount
          type
        }
      }
      estimates {
        dropOffTimeFrame
        pickUpAt
      }
      vehicleType {
        imageClass
        name
      }
      request {
        createdAt
        expiresAt
        hash
        minutes
      }
    }
  `,
  [PLACE_FIELDS],
);

/** `cancellationChargeStatus` says whether the cancellation fee is paid. Live updates don't include it. */
export type Trip = ResultOf<typeof TRIP_FIELDS> & { cancellationChargeStatus?: string | null };
export type TripRoute = Trip['route'];
export type TripStatus = Trip['status'];
export type PaymentMethod = Trip['paymentMethod'];
export type Cancellation = NonNullable<Trip['cancellation']>;

export const ON_TRIP_UPDATE = graphql(
  `
    subscription onTripUpdate($consumerUserId: ID) {
      onTripUpdate(consumerUserId: $consumerUserId) {
        ...TripFields
      }
    }
  `,
  [TRIP_FIELDS],
);

export const GET_TRIP_DESTINATIONS = graphql(
  `
    query {
      getTripDestinations {
        hash
        place {
          ...PlaceFields
        }
      }
    }
  `,
  [PLACE_FIELDS],
);

export const GET_TRIP = graphql(
  `
    query getTrip($input: GetTripInput) {
      getTrip(input: $input) {
        ...TripFields
        cancellationChargeStatus
      }
    }
  `,
  [TRIP_FIELDS],
);

export const GET_TRIPS_CONSUMER = graphql(
  `
    query getTripsConsumer($input: GetTripsConsumerInput) {
      getTripsConsumer(input: $input) {
        ...TripFields
        cancellationChargeStatus
      }
    }
  `,
  [TRIP_FIELDS],
);

export const TRIP_CONSUMER_CANCEL = graphql(
  `
    mutation tripConsumerCancel($input: TripConsumerCancelInput!) {
      tripConsumerCancel(input: $input) {
        ...TripFields
        cancellationChargeStatus
      }
    }
  `,
  [TRIP_FIELDS],
);

export const TRIP_REQUEST_ACCEPT = graphql(
  `
    mutation tripRequestAccept($input: TripRequestAcceptInput!) {
      tripRequestAccept(input: $input) {
        ...TripFields
        cancellationChargeStatus
      }
    }
  `,
  [TRIP_FIELDS],
);

export const TRIP_REQUEST_REJECT = graphql(
  `
    mutation tripRequestReject($input: TripRequestRejectInput!) {
      tripRequestReject(input: $input) {
        ...TripFields
        cancellationChargeStatus
      }
    }
  `,
  [TRIP_FIELDS],
);

export const GET_TRIP_CANCELLATION_CHARGE = graphql(`
  query getTripCancellationCharge($input: GetTripCancellationChargeInput!) {
    getTripCancellationCharge(input: $input) {
      amount
      type
      hash
    }
  }
`);

export const GET_TRIP_SUPPLY = graphql(`
  query getTripSupply($input: GetTripSupplyInput!) {
    getTripSupply(input: $input) {
      location {
        latitude
        longitude
      }
    }
  }
`);
