import { graphql } from '../tada';

export const GET_RIDER = graphql(`
  query getRider($input: GetRiderInput) {
    getRider(input: $input) {
      id
      appSalesOrderId
      riderName
      riderConno
      riderPlatenum
      status
    }
  }
`);
