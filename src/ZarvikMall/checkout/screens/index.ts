export { ZarvikMallCheckout } from './Checkout';
export { ZarvikMallCheckoutPaymentMethod } from './PaymentMethod';
export { ZarvikMallCheckoutPayVornaWebView, ZarvikMallEmptyCheckout, ZarvikMallPaymentWebview } from './pages';
