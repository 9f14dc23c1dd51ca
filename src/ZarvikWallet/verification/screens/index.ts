export { ZarvikWalletSelfieImageCamera, ZarvikWalletSelfieImageWithIDCamera } from './selfieCameras';
export { ZarvikWalletConfirmImage } from './ZarvikWalletConfirmImage';
export { ZarvikWalletEnterpriseApplication } from './ZarvikWalletEnterpriseApplication';
export { ZarvikWalletFullyVerifiedApplication } from './ZarvikWalletFullyVerifiedApplication';
export { ZarvikWalletUpgradeAccount } from './ZarvikWalletUpgradeAccount';
export { ZarvikWalletValidIDCamera } from './ZarvikWalletValidIDCamera';
export { ZarvikWalletVerification } from './ZarvikWalletVerification';
export { ZarvikWalletVideoCallSchedule } from './ZarvikWalletVideoCallSchedule';
