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

export const GET_ADVERTISEMENT_CATEGORIES = graphql(`
  query {
    getAdvertisementCategories {
      id
      categoryType
      description
      bannerType
      status
      advertisement {
        id
        title
        description
        squareImage
        rectangleImage
        startDuration
        endDuration
        isHighlighted
        isPaid
      }
    }
  }
`);

export const POST_SEND_MESSAGE = graphql(`
  mutation postSendMessage($input: PostSendMessageInput) {
    postSendMessage(input: $input) {
      message
    }
  }
`);
