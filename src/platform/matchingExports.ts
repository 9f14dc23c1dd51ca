/**
 * Makes the type check fail if a browser implementation lacks an export of the phone's, or gives it another type. The
 * type check of the screens doesn't notice that, as it only reads `index.ts`. This file never runs.
 */
type Match<Phone, Browser extends Phone> = [Phone, Browser];

export type MatchingExports = [
  Match<typeof import('./ads/index'), typeof import('./ads/index.web')>,
  Match<typeof import('./alert/index'), typeof import('./alert/index.web')>,
  Match<typeof import('./backgroundTimer/index'), typeof import('./backgroundTimer/index.web')>,
  Match<typeof import('./camera/index'), typeof import('./camera/index.web')>,
  Match<typeof import('./capture/index'), typeof import('./capture/index.web')>,
  Match<typeof import('./clipboard/index'), typeof import('./clipboard/index.web')>,
  Match<typeof import('./contacts/index'), typeof import('./contacts/index.web')>,
  Match<typeof import('./device/index'), typeof import('./device/index.web')>,
  Match<typeof import('./files/index'), typeof import('./files/index.web')>,
  Match<typeof import('./keyboard/index'), typeof import('./keyboard/index.web')>,
  Match<typeof import('./links/index'), typeof import('./links/index.web')>,
  Match<typeof import('./location/index'), typeof import('./location/index.web')>,
  Match<typeof import('./map/index'), typeof import('./map/index.web')>,
  Match<typeof import('./network/index'), typeof import('./network/index.web')>,
  Match<typeof import('./permissions/index'), typeof import('./permissions/index.web')>,
  Match<typeof import('./pickers/index'), typeof import('./pickers/index.web')>,
  Match<typeof import('./pictures/index'), typeof import('./pictures/index.web')>,
  Match<typeof import('./push/index'), typeof import('./push/index.web')>,
  Match<typeof import('./qrReader/index'), typeof import('./qrReader/index.web')>,
  Match<typeof import('./secureWindow/index'), typeof import('./secureWindow/index.web')>,
  Match<typeof import('./share/index'), typeof import('./share/index.web')>,
  Match<typeof import('./storage/index'), typeof import('./storage/index.web')>,
  Match<typeof import('./toast/index'), typeof import('./toast/index.web')>,
  Match<typeof import('./upload/index'), typeof import('./upload/index.web')>,
  Match<typeof import('./uuid/index'), typeof import('./uuid/index.web')>,
  Match<typeof import('./webView/index'), typeof import('./webView/index.web')>,
  Match<typeof import('./spare/biometricKeys/index'), typeof import('./spare/biometricKeys/index.web')>,
  Match<typeof import('./spare/biometrics/index'), typeof import('./spare/biometrics/index.web')>,
];
