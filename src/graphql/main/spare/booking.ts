import { graphql } from '../tada';

export const GET_CARGO_TYPES = graphql(`
  query {
    getCargoTypes {
      type
      icon
    }
  }
`);

export const GET_ORDER_PRICE = graphql(`
  mutation getOrderPrice($input: GetOrderPriceInput!) {
    getOrderPrice(input: $input)
  }
`);
