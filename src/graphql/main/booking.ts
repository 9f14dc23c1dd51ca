import type { ResultOf, VariablesOf } from 'gql.tada';
import { graphql } from './tada';

export const GET_VEHICLE_TYPES = graphql(`
  query {
    getVehicleTypes {
      id
      type
      name
      phrase
      flatRate
      perKm
      threshold
      imageClass
      cargoWeightCapacity
      cargoMaxLength
      cargoMaxHeight
      cargoMaxWidth
      status
    }
  }
`);

export type DeliveryVehicleType = ResultOf<typeof GET_VEHICLE_TYPES>['getVehicleTypes'][number];

export const GET_DELIVERY_PRICE_AND_DIRECTIONS = graphql(`
  query getDeliveryPriceAndDirections($input: GetDeliveryPriceAndDirectionsInput!) {
    getDeliveryPriceAndDirections(input: $input) {
      hash
      pricing {
        price
        discount
        expressFee
        distance
        duration
        insuranceFee
      }
      directions {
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
        legs {
          startAddress
          endAddress
          startLocation {
            latitude
            longitude
          }
          endLocation {
            latitude
            longitude
          }
          polyline {
            latitude
            longitude
          }
        }
      }
    }
  }
`);

export type DeliveryPriceAndDirections = ResultOf<
  typeof GET_DELIVERY_PRICE_AND_DIRECTIONS
>['getDeliveryPriceAndDirections'];

export const GET_DELIVERY_RECENT_RECIPIENTS = graphql(`
  query {
    getDeliveryRecentRecipients {
      name
      mobile
      landmark
      hashedPlace {
        hash
        place {
          location {
            latitude
            longitude
            lng
            lat
          }
          formattedAddress
          addressBreakdown {
            city
            province
            region
            country
            postal
          }
        }
      }
    }
  }
`);

/**
 * A delivery that is paid from the wallet takes three requests. This one reserves the money.
 * `POST_DELIVERY_VERIFY_REQUEST_TAKE_MONEY` confirms it with the PIN or the code, whichever `validator` names. Then
 * `POST_DELIVERY` books the delivery with the same id and the same PIN or code.
 */
export const POST_DELIVERY_REQUEST_TAKE_MONEY = graphql(`
  mutation postDeliveryRequestTakeMoney($input: PostDeliveryRequestTakeMoneyInput!) {
    postDeliveryRequestTakeMoney(input: $input) {
      message
      requestTakeMoneyId
      validator
    }
  }
`);

export const POST_DELIVERY_VERIFY_REQUEST_TAKE_MONEY = graphql(`
  mutation postDeliveryVerifyRequestTakeMoney($input: PostDeliveryVerifyRequestTakeMoneyInput!) {
    postDeliveryVerifyRequestTakeMoney(input: $input) {
      message
    }
  }
`);

export const POST_DELIVERY = graphql(`
  mutation postDelivery($input: PostDeliveryInput!) {
    postDelivery(input: $input) {
      message
    }
  }
`);

export type PostDeliveryInput = VariablesOf<typeof POST_DELIVERY>['input'];
