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
import { AppState, StyleSheet, View } from 'react-native';
import { store } from '@/store';
import { useAppNavigation } from '../navigation/hooks';
import { PromptModal } from '../overlay/PromptModal';
import { idlePeriod } from './idlePeriod';

interface IdleHandle {
  resetInactivity: () => void;
}

interface CheckIdleStateProps {
  ref?: Ref<IdleHandle>;
  children: ReactNode;
}

/** Lets whatever is inside the wrapper start the idle time again. */
export const CheckIdleStateContext = createContext({ resetIdleActivity: () => {} });

/** Ends the wallet visit when its screen was in front for a while and nobody touched it. */
export function CheckIdleState({ ref, children }: CheckIdleStateProps) {
  const { timedOut, restart, leave } = useIdleTime();
  useImperativeHandle(ref, () => ({ resetInactivity: restart }), [restart]);
  return (
    <CheckIdleStateContext.Provider value={useMemo(() => ({ resetIdleActivity: restart }), [restart])}>
      <View
        style={styles.screen}
        // Asked at the start of every touch; the answer leaves the touch to whatever is under the finger.
        onStartShouldSetResponderCapture={() => {
          restart();
          return false;
        }}
      >
        {children}
      </View>
      <PromptModal
        visible={timedOut}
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
  const end = useRef(0);

  const restart = useCallback(() => {
    const period = idlePeriod(store.getState().zarvikWallet.constants.logoutSessionMinutes);
    end.current = Date.now() + period;
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setTimedOut(true), period);
  }, []);

  useFocusEffect(
    useCallback(() => {
      restart();
      // Timers stand still while the phone sleeps, the clock doesn't.
      const returns = AppState.addEventListener('change', (state) => {
        if (state === 'active' && Date.now() >= end.current) setTimedOut(true);
      });
      return () => {
        clearTimeout(timer.current);
        returns.remove();
      };
    }, [restart]),
  );

  function leave() {
    if (store.getState().zarvikWallet.events.cashInTopUp) {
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
