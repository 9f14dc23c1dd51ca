import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { logScreenView } from '@/common/analytics';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { usePayment } from '@/common/payment/usePayment';
import { ZARVIK_WALLET_GRAPHQL_CLIENT } from '@/graphql/clients';
import { onError } from '@/graphql/errorHandlers';
import { GET_PAYVORNA_PROCESSING_FEE } from '@/graphql/mall/checkout';
import { useRequest } from '@/graphql/useRequest';
import { GET_MY_ACCOUNT } from '@/graphql/wallet/account';
import { GET_USER_ZARVIK_WALLET_DATA } from '@/graphql/wallet/mainService';
import { useAppDispatch, useAppSelector } from '@/store';
import { useMallEvent } from '../../hooks/useMallEvent';
import { useLeaveFor } from '../../hooks/useOpenTab';
import { FROM_SHOP, logFailure } from '../../model/requests';
import type { GatewayMethod } from '../model/checkoutState';
import { amountsOf } from '../model/money';
import { orderPayment } from '../model/orderPayment';
import { useCheckout } from './CheckoutContext';

export function useCheckoutScreen() {
  const navigation = useAppNavigation();
  const params = useParams<'ZarvikMallCheckout'>();
  const user = useAppSelector(({ session }) => session.user);
  const [, checkout] = useCheckout();
  const wallet = useWallet();
  const { pay, step } = usePayment(orderPayment);
  const goHome = useLeaveFor('ZarvikMallHome');
  const [askFee, fee] = useRequest(GET_PAYVORNA_PROCESSING_FEE, { ...FROM_SHOP, newestOnly: true, onError });

  function reload() {
    wallet.read();
    checkout.reload();
  }
  const onFocus = useEffectEvent(reload);
  useFocusEffect(useCallback(() => onFocus(), []));
  useMallEvent('refreshCheckoutData', reload);
  useEffect(() => void logScreenView({ screenName: 'Cart Place Order', screenClass: 'Zarvik Mall' }), []);

  function placeOrder() {
    pay({ state: checkout.state.get(), params, user, change: checkout.change, tryAgain: placeOrder, goHome });
  }

  function setSelectedPayment(selectedPayment: GatewayMethod | null) {
    checkout.change({ selectedPayment });
    fee.reset();
    if (!selectedPayment) return;
    const amountToPay = amountsOf(checkout.state.get()).grandTotal;
    askFee({ input: { paymentMethodId: selectedPayment.paymentMethodId, amountToPay } });
  }

  return {
    wallet,
    step,
    placeOrder,
    processingFee: Number(fee.data?.getPayVornaProcessingFee?.processingFee ?? 0),
    editAddress: () =>
      navigation.push('ZarvikMallAddressesMenu', { onGoBack: checkout.chooseAddress, fromPlaceOrderScreen: true }),
    choosePayment: () =>
      navigation.push('ZarvikMallCheckoutPaymentMethod', {
        setSelectedPayment,
        setPaymentMethod: (payment) => checkout.change({ payment }),
      }),
  };
}

/** `status` is 1 once the account was read, and else how its verification stands. */
function useWallet() {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ session }) => session.user.id);
  const [status, setStatus] = useState<number | null>();
  const [balance, setBalance] = useState(0);

  const [readStatus] = useRequest(GET_USER_ZARVIK_WALLET_DATA, {
    onCompleted: ({ getUserZarvikWalletData }) => setStatus(getUserZarvikWalletData?.kycStatus),
    onError: logFailure,
  });
  const [read] = useRequest(GET_MY_ACCOUNT, {
    client: ZARVIK_WALLET_GRAPHQL_CLIENT,
    newestOnly: true,
    onCompleted({ getMyAccount: account }) {
      if (!account) return;
      const payload = account.wallet?.balance ?? 0;
      setStatus(1);
      setBalance(payload);
      if (payload) dispatch({ type: 'ZARVIK_MALL_SET_ZARVIK_WALLET_BALANCE', payload });
    },
    onError: () => readStatus({ input: { userId } }),
  });
  // The list of payment methods shows the balance too, and after a cash-in it is in front, not the checkout.
  useMallEvent('ZarvikMallWalletRefreshAccountBalance', () => read());
  useMallEvent('ZarvikMallWalletRefreshAccountStatus', () => setStatus(undefined));

  return { status, balance, read };
}
