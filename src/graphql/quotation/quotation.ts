import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

export const GET_QUOTATION = graphql(`
  query getQuotation($input: GetQuotationInput!) {
    getQuotation(input: $input) {
      quotation {
        route {
          hash
          distance {
            kilometer
          }
          duration {
            minute
          }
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
            steps {
              polyline {
                points
              }
            }
          }
        }
        vehicleTypeRates {
          hash
          vehicleType {
            id
            name
            phrase
            imageClass
            availableSeats
            flatRate
            perKm
            perMin
            maxSurgeCharge
          }
          rate {
            amount
            flatRate
            mileageFee
            durationFee
            surgeCharge
          }
        }
      }
    }
  }
`);

export type Quotation = ResultOf<typeof GET_QUOTATION>['getQuotation']['quotation'];
export type VehicleTypeRate = Quotation['vehicleTypeRates'][number];
