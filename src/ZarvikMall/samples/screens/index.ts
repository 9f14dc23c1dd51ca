export { ZarvikMallMessageConvo, ZarvikMallMessageHome } from './Messages';
export { ZarvikMallVouchersClaim } from './VouchersClaim';
