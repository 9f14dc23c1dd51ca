import { type ReactNode, useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { Alert } from '@/platform/alert';
import { CollapsingHeader } from '@/ZarvikMall/landing/components/CollapsingHeader';

/** The landing's header, without collapsing. */
export function LandingHeader({ Header_Max_Height }: { Header_Max_Height?: number }) {
  const [offset] = useState(() => new Animated.Value(0));
  const showMaxHeight = () => Alert.alert('', JSON.stringify(Header_Max_Height));
  return <CollapsingHeader offset={offset} onBack={() => {}} onSearch={showMaxHeight} />;
}

export function StickyHomeHeader({ children }: { children?: ReactNode }) {
  const [offset] = useState(() => new Animated.Value(0));
  const opacity = offset.interpolate({ inputRange: [106, 154], outputRange: [1, 0], extrapolate: 'clamp' });
  return (
    <View style={styles.fill}>
      <Animated.View style={[styles.pinned, { transform: [{ translateY: offset }] }]}>
        <Text>Render Header</Text>
      </Animated.View>
      <ScrollView scrollEventThrottle={16} onScroll={({ nativeEvent }) => offset.setValue(nativeEvent.contentOffset.y)}>
        <Animated.View style={{ opacity }}>
          <Text>Foreground</Text>
        </Animated.View>
        {children}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  pinned: { height: 86, justifyContent: 'center' },
});
