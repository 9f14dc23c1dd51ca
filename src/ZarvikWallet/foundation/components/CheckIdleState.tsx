import { useFocusEffect } from '@react-navigation/native';
import {
  createContext,
  type ReactNode,
  type Ref,
  useCallback,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { lastActivity } from '@/common/kit/lastActivity';
import { useAppNavigation } from '@/common/navigation/hooks';
import { useOpenedAt } from '@/common/navigation/OpenedAt';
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

/** Lets whatever is inside the wrapper start the idle time again. */
export const CheckIdleStateContext = createContext({ resetIdleActivity: () => {} });

/**
 * Ends the wallet visit when nobody has touched any of its screens, or typed there, for a while, whatever covered them
 * meanwhile.
 */
export function CheckIdleState({ ref, children }: CheckIdleStateProps) {
  const { timedOut, restart, leave } = useIdleTime();
  const isMoneyTold = useMoneyTalk();
  useImperativeHandle(ref, () => ({ resetInactivity: restart }), [restart]);
  return (
    <CheckIdleStateContext.Provider value={useMemo(() => ({ resetIdleActivity: restart }), [restart])}>
      <View style={styles.screen}>{children}</View>
      <PromptModal
        visible={timedOut && !isMoneyTold}
        type="warning"
        title="Session Timeout"
        message="You’ve been inactive for a while. For security reason, you will be logged out."
        onPress={leave}
        setVisible={() => {}}
      />
    </CheckIdleStateContext.Provider>
  );
}

function useIdleTime() {
  const navigation = useAppNavigation();
  const [timedOut, setTimedOut] = useState(false);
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
      };
    }, [openedAt, restart]),
  );

  function leave() {
    const opened = navigation.getState().routes.map(({ name }) => name);
    const isTopUpOpen = opened.includes('ZarvikWalletPaymentOptions') && !opened.includes('ZarvikWalletHomePage');
    if (store.getState().zarvikWallet.events.cashInTopUp && isTopUpOpen) {
      // Back to the service that sent somebody here to top up.
      navigation.navigate('ZarvikWalletPaymentOptions');
      navigation.pop();
      setTimedOut(false);
      return;
    }
    setTimeout(() => {
      navigation.navigate('ZarvikLandingHome');
      navigation.push('ZarvikWalletLoginPage');
      setTimedOut(false);
    }, 1000);
  }

  return { timedOut, restart, leave };
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
