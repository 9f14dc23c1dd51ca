import type { ReactNode } from 'react';
import {
  Image,
  ImageBackground,
  KeyboardAvoidingView,
  Platform,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackControl } from '@/common/parts/BackControl';
import { COLOR } from '@/common/theme/standard';

interface ReferralPageProps {
  onBack?: () => void;
  /** Stands at the top right. */
  corner?: ReactNode;
  children: ReactNode;
}

/** The app's icon on a warm ground, with room for the keyboard. */
export function ReferralPage({ onBack, corner, children }: ReferralPageProps) {
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  return (
    <ImageBackground source={require('@/assets/images/promos/ReferralBackground.png')} style={styles.page}>
      <KeyboardAvoidingView style={styles.form} behavior={Platform.OS === 'android' ? 'padding' : undefined}>
        <View style={[styles.bar, { paddingTop: top }]}>
          <BackControl look="arrow" onBack={onBack} />
          {corner}
        </View>
        <ScrollView
          contentContainerStyle={[styles.content, { paddingBottom: bottom + 16 }]}
          automaticallyAdjustKeyboardInsets
          keyboardShouldPersistTaps="handled"
        >
          <Image
            source={require('@/assets/images/app-icon.png')}
            style={[styles.icon, { width: height * 0.15, height: height * 0.15 }]}
            alt=""
          />
          {children}
        </ScrollView>
      </KeyboardAvoidingView>
    </ImageBackground>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR.WHITE },
  form: { flex: 1 },
  bar: { flexDirection: 'row', justifyContent: 'space-between' },
  content: { flexGrow: 1, alignItems: 'center', paddingHorizontal: 24 },
  icon: { borderRadius: 22, marginBottom: 16 },
});
