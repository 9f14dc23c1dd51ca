import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';
import { TRIP_FIELDS } from './trips';

export const GET_TRIP_FARE = graphql(`
  query getTripFare($input: GetTripFareInput!) {
    getTripFare(input: $input) {
      charge {
        amount
        type
        createdAt
      }
      hash
      tripFare {
        amount
        discount
        durationFee
        flatRate
        mileageFee
        surgeCharge
        total
      }
      initialDropOffTimeFrame
    }
  }
`);

export type TripFare = ResultOf<typeof GET_TRIP_FARE>['getTripFare'];

export const TRIP_INITIALIZE_PAYMENT = graphql(`
  mutation tripInitializePayment($input: TripInitializePaymentInput!) {
    tripInitializePayment(input: $input) {
      hash
      validator
    }
  }
`);

export const TRIP_BOOK = graphql(
  `
    mutation tripBook($input: TripBookInput!) {
      tripBook(input: $input) {
        message
        trip {
          ...TripFields
          cancellationChargeStatus
        }
      }
    }
  `,
  [TRIP_FIELDS],
);

export const TRIP_REBOOK_INITIALIZE_PAYMENT = graphql(`
  mutation tripRebookInitializePayment($input: TripRebookInitializePaymentInput!) {
    tripRebookInitializePayment(input: $input) {
      hash
      validator
    }
  }
`);

export const TRIP_REBOOK = graphql(
  `
    mutation tripRebook($input: TripRebookInput!) {
      tripRebook(input: $input) {
        message
        trip {
          ...TripFields
          cancellationChargeStatus
        }
      }
    }
  `,
  [TRIP_FIELDS],
);

export const TRIP_CHARGE_INITIALIZE_PAYMENT = graphql(`
  mutation tripChargeInitializePayment($input: TripChargeInitializePaymentInput!) {
    tripChargeInitializePayment(input: $input) {
      hash
      validator
    }
  }
`);

export const TRIP_CHARGE_FINALIZE_PAYMENT = graphql(
  `
    mutation tripChargeFinalizePayment($input: TripChargeFinalizePaymentInput!) {
      tripChargeFinalizePayment(input: $input) {
        message
        trip {
          ...TripFields
          cancellationChargeStatus
        }
      }
    }
  `,
  [TRIP_FIELDS],
);

export type TripPaymentGrant = ResultOf<typeof TRIP_INITIALIZE_PAYMENT>['tripInitializePayment'];
