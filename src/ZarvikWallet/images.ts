export const camera_icon = require('./assets/icons/camera-icon.png');
export const camera_circle = require('./assets/icons/camera-circle.png');
export const circle_check = require('./assets/icons/circle-check.png');
export const bank_icon = require('./assets/icons/bank-icon.png');
export const schedule_icon = require('./assets/icons/schedule-icon.png');
export const upload_icon = require('./assets/icons/upload-icon.png');
export const no_profile_contact = require('./assets/icons/no-profile-contact.png');
export const contact_us = {
  email: require('./assets/icons/contact-us/email.png'),
  phone: require('./assets/icons/contact-us/phone.png'),
};
export const basic = { basic_logo: require('./assets/images/zarwa-level/basic.png') };
export const verified = { verified_logo: require('./assets/images/zarwa-level/fully-verified.png') };
export const enterprise = { enterprise_logo: require('./assets/images/zarwa-level/enterprise.png') };
export const kyc_intructions = {
  id_good: require('./assets/images/kyc-instructions/id-good.png'),
  id_not_blurry: require('./assets/images/kyc-instructions/id-not-blurry.png'),
  id_not_cut: require('./assets/images/kyc-instructions/id-not-cut.png'),
  id_not_reflective: require('./assets/images/kyc-instructions/id-not-reflective.png'),
  selfie_correct: require('./assets/images/kyc-instructions/selfie-correct.png'),
  selfie_wrong: require('./assets/images/kyc-instructions/selfie-wrong.png'),
  selfie_with_id_correct: require('./assets/images/kyc-instructions/selfie-with-id-correct.png'),
  selfie_with_id_wrong: require('./assets/images/kyc-instructions/selfie-with-id-wrong.png'),
};
export const cash_in = { qx_wallet: require('./assets/images/cash-in-providers/qxwallet.png') };
export const cash_out_providers = {
  instapay: require('./assets/images/cash-out-providers/instapay.png'),
  pesonet: require('./assets/images/cash-out-providers/pesonet.png'),
};
