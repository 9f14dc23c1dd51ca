import { graphql } from './tada';

export const GET_PAYMENT_CHART = graphql(`
  query {
    getPaymentChartList {
      id
      name
      description
      paymentChart {
        id
        serviceId
        partnerTypeId
        partnerName
        partnerType {
          id
          name
        }
        paymentChartRanges {
          id
          paymentChartId
          from
          to
          fee
          zarvikServiceFee
          rate
        }
      }
    }
  }
`);
