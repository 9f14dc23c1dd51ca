import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import {
  createContext,
  type ReactNode,
  type Ref,
  useCallback,
  useContext,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { lastActivity } from '@/common/kit/lastActivity';
import { useAppNavigation } from '@/common/navigation/hooks';
import { useOpenedAt } from '@/common/navigation/OpenedAt';
import { LockedPage } from '@/common/navigation/useCovered';
import { dropDialogs } from '@/common/overlay/dropDialogs';
import { PromptModal } from '@/common/overlay/PromptModal';
import { store } from '@/store';
import { onAppReturn } from '@/utils/onAppReturn';
import { useMoneyTalk } from '../hooks/useMoneyTalk';
import { walletLock } from '../model/walletLock';

interface IdleHandle {
  resetInactivity: () => void;
}

interface CheckIdleStateProps {
  ref?: Ref<IdleHandle>;
  children: ReactNode;
}

/**
 * Lets whatever is inside the wrapper start the idle time again, and a receipt keep the lock off until it has been read.
 */
export const CheckIdleStateContext = createContext({
  resetIdleActivity: () => {},
  showReceipt: (_isShown: boolean) => {},
});

/**
 * Ends the wallet visit when nobody has touched any of its screens, or typed there, for a while, whatever covered them
 * meanwhile. Then nothing of the screen can be seen or answered, except for news of money.
 */
export function CheckIdleState({ ref, children }: CheckIdleStateProps) {
  const { timedOut, restart, leave } = useIdleTime();
  const isMoneyTold = useMoneyTalk();
  const isInFront = useIsFocused();
  const [hasReceipt, showReceipt] = useState(false);
  const isLocked = timedOut && !hasReceipt;
  useFocusEffect(useCallback(() => (isLocked ? dropDialogs() : undefined), [isLocked]));
  useImperativeHandle(ref, () => ({ resetInactivity: restart }), [restart]);
  return (
    <CheckIdleStateContext.Provider value={useMemo(() => ({ resetIdleActivity: restart, showReceipt }), [restart])}>
      <View style={[styles.screen, isLocked && styles.hidden]}>
        <LockedPage value={isLocked}>{children}</LockedPage>
      </View>
      <PromptModal
        visible={isLocked && isInFront && !isMoneyTold}
        type="warning"
        title="Session Timeout"
        message="You’ve been inactive for a while. For security reason, you will be logged out."
        onPress={leave}
        setVisible={() => {}}
      />
    </CheckIdleStateContext.Provider>
  );
}

/** Goes into a receipt: it can be read by its owner however late that is. What it leads to is locked then. */
export function UntilRead() {
  const { showReceipt } = useContext(CheckIdleStateContext);
  useLayoutEffect(() => {
    showReceipt(true);
    return () => showReceipt(false);
  }, [showReceipt]);
  return null;
}

function useIdleTime() {
  const navigation = useAppNavigation();
  const [timedOut, setTimedOut] = useState(walletLock.isShut);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const openedAt = useOpenedAt();

  const restart = useCallback(() => {
    clearTimeout(timer.current);
    const isLocked = walletLock.isLocked(openedAt);
    // Whoever has entered the MPIN elsewhere finds the screen open that had locked before.
    setTimedOut(isLocked);
    if (!isLocked) timer.current = setTimeout(() => setTimedOut(true), walletLock.putOff());
  }, [openedAt]);

  useFocusEffect(
    useCallback(() => {
      walletLock.countOpening(openedAt);
      restart();
      const unsubscribe = lastActivity.subscribe(restart);
      // Timers stand still while the phone sleeps, the clock doesn't.
      const endReturns = onAppReturn(() => walletLock.isLocked(openedAt) && setTimedOut(true));
      return () => {
        clearTimeout(timer.current);
        unsubscribe();
        endReturns();
        walletLock.countLeaving(openedAt);
      };
    }, [openedAt, restart]),
  );

  // Covered ones go too, when a late answer opens another in their place.
  useEffect(() => () => walletLock.countLeaving(openedAt), [openedAt]);

  function leave() {
    const opened = navigation.getState().routes.map(({ name }) => name);
    const isTopUpOpen = opened.includes('ZarvikWalletPaymentOptions') && !opened.includes('ZarvikWalletHomePage');
    if (store.getState().zarvikWallet.events.cashInTopUp && isTopUpOpen) {
      // Back to the service that sent somebody here to top up.
      navigation.navigate('ZarvikWalletPaymentOptions');
      navigation.pop();
      return;
    }
    setTimeout(() => {
      navigation.navigate('ZarvikLandingHome');
      navigation.push('ZarvikWalletLoginPage');
    }, 1000);
  }

  return { timedOut, restart, leave };
}

const styles = StyleSheet.create({ screen: { flex: 1 }, hidden: { opacity: 0 } });
