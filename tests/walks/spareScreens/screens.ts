import type { Locator, Page } from 'playwright-core';
import type { RouteName, RouteParams } from '@/common/navigation/types';
import { NO_PEP_INFO } from '@/ZarvikWallet/verification/model/pepInfo';
import { enterFood } from '../../harness/food.ts';
import type { LaunchOptions } from '../../harness/launchApp.ts';
import { MARIA } from '../../harness/sandbox.ts';
import { enterShopFirstTime } from '../../harness/shop.ts';
import { openRoute, openWallet, see } from '../../harness/steps.ts';
import * as params from './params.ts';

/** Something that a screen only shows once it has loaded. */
type Content = string | RegExp | ((page: Page) => Locator);
type Params<Name extends RouteName> = RouteParams<Name> | ((context: params.Context) => Promise<RouteParams<Name>>);

type ScreenCase = {
  [Name in RouteName]: undefined extends RouteParams<Name>
    ? [route: Name, content: Content, params?: Params<Name>]
    : [route: Name, content: Content, params: Params<Name>];
}[RouteName];

/** Screens that are tested one after the other, with one start of the app. */
interface ScreenGroup extends LaunchOptions {
  name: string;
  /** Goes to the screen from which these screens would be opened. */
  enter: (page: Page) => Promise<unknown>;
  screens: ScreenCase[];
}

const noop = () => {};
const BDO_NUMBER = { accountNumber: '005566778800' };
const GCASH_NUMBER = { mobile: '185550000' };

/** All screens in the `spare` folders: no button leads to them yet, or only one on another spare screen. */
export const SPARE_SCREENS: ScreenGroup[] = [
  {
    name: 'the sign-in',
    enter: (page) => page.getByPlaceholder('Phone Number').waitFor(),
    screens: [['ForgotPasswordRequest', 'Enter your mobile number to continue']],
  },
  {
    name: 'the home, rides, deliveries, bills and load',
    as: MARIA,
    enter: (page) => see(page, 'Wallet'),
    screens: [
      ['ZarvikfoodMerchantComingSoon', 'Sign Up Now'],
      ['ZarvikgoComingSoon', /^Sign Up$/],
      ['ZarvikSearch', (page) => page.getByPlaceholder('Search the zarvik app!').last()],
      ['ReferralExistScreen', 'Driver Referral Code'],
      ['ZarvikGoMaintance', 'Katok ka ulit mamaya!'],
      ['ZarvikGoRecentDestinations', 'Rizal Park'],
      ['ZarvikGoFrequentlyUsed', 'Burgos Circle'],
      ['RateDriver', 'How was your driver?', params.pastRide],
      ['DeliveryVouchers', 'Suki discount', { setSelectedVoucher: noop }],
      ['SectionB', 'Zarvikwallet Account Number', params.deliveredParcel],
      ['SectionD', 'Did you remember to enclose', params.deliveredParcel],
      ['ZarvikWalletHistory', '2,612.00', params.userWallet],
      ['ZarvikBillsMaintenance', 'Katok ka ulit mamaya!'],
      ['ZarvikBillsNotifications', 'pay them with your wallet'],
      ['ZarvikBillsPaymentProcess', 'Loan Number', params.firstBiller],
      ['ZarvikLoadNotifications', 'No Notifications'],
      ['ZarvikLoadEnterPinCode', 'Enter TPIN', params.reservedLoad],
    ],
  },
  {
    name: 'the wallet',
    as: '9170000082',
    enter: openWallet,
    screens: [
      ['ZarvikWalletBalanceInfo', 'PHP 10,000.00'],
      ['ZarvikWalletNotifications', 'No Notifications'],
      ['ZarvikWalletReceiveMoneyLogs', 'Received Money', { appServiceLogId: 1, title: 'Received Money' }],
      ['ZarvikWalletAccountRecoveryOTP', '+639170000082'],
      ['ZarvikWalletPayVornaForm', 'Current Balance: 30,000.00', { transactionType: { id: '1', name: 'PayVorna' } }],
      ['ZarvikWalletCashOutHomePage', 'Enrolled Accounts'],
      ['ZarvikWalletCashOut', 'Use GCash to cash out'],
      ['ZarvikWalletBDOHomePage', '001234567890', params.cashOutProvider('BDO', {})],
      ['ZarvikWalletBDORegistration', '02/09/1988', params.cashOutProvider('BDO', BDO_NUMBER)],
      [
        'ZarvikWalletBDOLinkAccount',
        '+639170000082',
        params.cashOutProvider('BDO', { ...BDO_NUMBER, mobile: '+639170000082' }),
      ],
      ['ZarvikWalletGcashHomePage', '09170000082', params.cashOutProvider('GCash', {})],
      ['ZarvikWalletGcashRegistration', '02/09/1988', params.cashOutProvider('GCash', GCASH_NUMBER)],
      ['ZarvikWalletGcashLinkAccount', '09185550000', params.cashOutProvider('GCash', GCASH_NUMBER)],
      ['ZarvikWalletGcashUpdate', '1988-02-09', { record: params.OLDER_GCASH_RECORD }],
      ['ZarvikWalletCashOutOtherBanks', '( 5/5 )'],
      ['ZarvikWalletCashOutSaveAccount', 'Agila Savings Bank', params.bankOfSavedAccount],
      ['ZarvikWalletCashOutViewAccount', 'Delete', params.savedAccount],
      ['ZarvikWalletCashOutUpdateAccount', '12/19', params.savedAccount],
      ['ZarvikWalletSendMoney', 'Enter number to transfer'],
      ['ZarvikWalletScanQR', 'Upload QR Code'],
      ['ZarvikWalletScanQRConfirm', 'Maria S.', params.scannedMaria],
      // A browser without a camera has no frame.
      ['ZarvikWalletMerchantPayment', /Position the QR code within the frame|Camera Not Authorized/],
      ['ZarvikWalletMerchantPaymentConfirm', 'An additional 2% service fee', params.SCANNED_SHOP],
      [
        'ZarvikWalletPepVideoCallSchedule',
        'Phone Call',
        { pepInfo: NO_PEP_INFO, setPepInfo: noop, setCurrentIndex: noop },
      ],
      ['ZarvikWalletVerifyResult', 'Please wait for the approval'],
      ['ZarvikWalletVerifySetup', 'Secure your account and payments', { walletinfo: {} }],
    ],
  },
  {
    name: 'Food',
    as: MARIA,
    prepareSandbox: ({ world }) => delete world.settings.foodAdsImages,
    enter: enterFood,
    screens: [
      ['ZarvikFoodHomeScreen', 'Payday Treats'],
      ['ZarvikFoodHomePromotionScreen', 'Halo-Halo Haven', params.foodPromotion],
      ['ZarvikFoodHomeSearch', 'No History'],
      ['ZarvikFoodCategories', 'Breakfast'],
      ['ZarvikFoodNotif', 'Delivery Completed'],
      ['ZarvikFoodRestaurantOverview', 'Pork Sinigang', { item: { id: 101 } }],
      ['ZarvikFoodCart', 'Chicken Adobo', params.filledCart],
      ['ZarvikFoodEmptyCart', 'Browse our products'],
      ['ZarvikFoodDriver', 'See Order Details', params.lastFoodOrder],
      ['ZarvikFoodOrderDetails', 'My Order', params.lastFoodOrder],
      ['ZarvikRiderRating', 'Give a tip to make your rider happy!'],
    ],
  },
  {
    name: 'the shop',
    as: MARIA,
    prepareSandbox: ({ world }) => Object.assign(world.settings, { mallAdsImages: '[]' }),
    enter: enterShopFirstTime,
    screens: [
      ['ZarvikMallCategoriesSearch', 'Pet Care'],
      ['ZarvikMallCategoriesList', 'Ceramic Teapot', { searchValue: 'Kitchen' }],
      ['ZarvikMallMyOrders', 'Received: ', { tab: 4 }],
      ['ZarvikMallMyProfileHome', '₱5,000.00'],
      ['ZarvikMallMyWishlist', 'Desk Fan 12 inch'],
      ['ZarvikMallMyFollowing', 'Unfollow'],
      ['ZarvikMallMyVouchers', 'Expiring: 2 days left'],
      ['ZarvikMallVouchersClaim', 'Claimed'],
      ['ZarvikMallMessageHome', 'Messages'],
      ['ZarvikMallMessageConvo', 'active 10 minues ago'],
      ['ZarvikMallProductRatings', 'Came well packed'],
      ['ZarvikMallRateProduct', 'Stoneware Coffee Mug', params.boughtMug],
      [
        'ZarvikMallRateProductCamera',
        (page) => page.getByRole('button', { name: /photo|picture/i }).last(),
        { setImage: noop },
      ],
      ['ZarvikMallOTP', 'Enter TPIN', { data: { request_id: 1, pin_type: 'TPIN' }, grandTotal: 240, onSuccess: noop }],
      [
        'ZarvikMallPaymentWebview',
        (page) => page.frameLocator('iframe[title=Payment]').getByText('Pay here'),
        { contents: '<p>Pay here</p>' },
      ],
      // This screen is replaced by the checkout at once.
      ['ZarvikMallEmptyCheckout', '₱240.00', params.mugToBuy],
    ],
  },
  {
    name: "the riders' app",
    as: '9170000007',
    flavor: 'D',
    // On the home, these names would only switch its tabs.
    enter: (page) => openRoute(page, 'DriverProfile'),
    screens: [
      ['Order', 'To view and accept orders'],
      ['DriverDeliveriesTab', 'Ongoing Deliveries'],
      ['DriverWallet', '500.00'],
    ],
  },
];
