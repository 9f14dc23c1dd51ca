export { ZarvikMallCheckout } from './Checkout';
export { ZarvikMallCheckoutPaymentMethod } from './PaymentMethod';
export { ZarvikMallCheckoutPayVornaWebView } from './PayVornaWebView';
