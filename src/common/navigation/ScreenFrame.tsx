import { Component, type ReactNode, Suspense } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { SomethingWentWrong } from '../presets/classic/SomethingWentWrong';
import { COLOR } from '../theme/standard';
import { tryAgain } from './lazyScreen';

/** What surrounds every screen: a spinner while its code loads, and a way on when that fails. */
export function ScreenFrame({ children }: { children: ReactNode }) {
  return (
    <FailedScreen>
      <Suspense fallback={<LoadingScreen />}>{children}</Suspense>
    </FailedScreen>
  );
}

export function LoadingScreen() {
  return (
    <View style={styles.loading}>
      <ActivityIndicator size="large" color={COLOR.YELLOW} />
    </View>
  );
}

class FailedScreen extends Component<{ children: ReactNode }, { failed: boolean }> {
  state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  componentDidCatch(fault: unknown) {
    console.error('[Screen]', fault);
  }

  retry = () => {
    tryAgain();
    this.setState({ failed: false });
  };

  render() {
    if (!this.state.failed) return this.props.children;
    return <SomethingWentWrong onRefetch={this.retry} />;
  }
}

const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: COLOR.WHITE },
});
