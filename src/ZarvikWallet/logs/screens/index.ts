export * from './logs';
export { ZarvikWalletRequestMoneyLogs } from './ZarvikWalletRequestMoneyLogs';
