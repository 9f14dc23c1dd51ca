import { type ReactNode, type RefObject, useState } from 'react';
import { ImageBackground, ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
import { AlertOverlay } from '@/common/overlay/AlertOverlay';
import { ThrottledOpacity } from '@/common/presets/superapp/touchables';
import { SomethingWentWrong } from '@/common/presets/wallet/status';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import { backgrounds } from '@/common/wallet/images';
import { currencyCode } from '@/utils/amounts';
import { useQrScreen } from '../hooks/VerifyContext';
import { EnterAmountModal } from './EnterAmountModal';
import { MyQrCode, RecentQrCodes } from './myQrCodes';

interface GenerateQrProps {
  viewshotRef: RefObject<View | null>;
  /** True while the picture of the card is taken. Everything else is hidden then. */
  onCapturingScreen: boolean;
  onShare: () => void;
}

export function GenerateQr({ viewshotRef, onCapturingScreen, onShare }: GenerateQrProps) {
  const qrScreen = useQrScreen();
  const { shownCode, recentQrCodes, postGenerateQRCode, generateQrCodeLoading } = qrScreen;
  const [isAmountModalOpen, setAmountModalOpen] = useState(false);
  return (
    <>
      <ScrollView contentContainerStyle={styles.grow} showsVerticalScrollIndicator={false}>
        <View ref={viewshotRef} collapsable={false} style={[styles.grow, styles.background]}>
          <ImageBackground source={backgrounds.gradient_bg} style={[styles.page, onCapturingScreen && styles.cardOnly]}>
            {!onCapturingScreen && (
              <>
                {recentQrCodes.length > 0 && <RecentQrCodes data={recentQrCodes} />}
                <View style={[styles.actions, recentQrCodes.length === 0 && styles.withoutRecentCodes]}>
                  <ActionButton label="Enter Amount" onPress={() => setAmountModalOpen(true)}>
                    <Text style={[styles.label, styles.currencySign]}>{currencyCode}</Text>
                  </ActionButton>
                  {shownCode && (
                    <ActionButton label="Share QR Code" onPress={onShare}>
                      <VectorIcon iconSet={ICON_SET.Ionicon} name="share-social" size={16} color={COLOR.ORANGE} />
                    </ActionButton>
                  )}
                </View>
              </>
            )}
            {shownCode && <MyQrCode code={shownCode} />}
            {!shownCode && qrScreen.generateQrCodeError && (
              <SomethingWentWrong error={qrScreen.generateQrCodeError} onRefetch={qrScreen.generateFirstCode} />
            )}
          </ImageBackground>
        </View>
      </ScrollView>
      <EnterAmountModal
        visible={isAmountModalOpen}
        setVisible={setAmountModalOpen}
        onPressGenerateQr={(amount) => postGenerateQRCode({ input: { amount: Number(amount) } })}
      />
      <AlertOverlay visible={onCapturingScreen || generateQrCodeLoading} />
    </>
  );
}

function ActionButton({ label, onPress, children }: { label: string; onPress: () => void; children: ReactNode }) {
  return (
    <ThrottledOpacity delay={1000} onPress={onPress} accessibilityLabel={label} style={styles.action}>
      {children}
      <Text style={styles.label}>{label}</Text>
    </ThrottledOpacity>
  );
}

const styles = StyleSheet.create({
  grow: { flexGrow: 1 },
  // Without a background color, the saved JPG would be black.
  background: { backgroundColor: COLOR.WHITE },
  page: { flexGrow: 1, gap: 12, paddingBottom: 32 },
  cardOnly: { justifyContent: 'center', paddingTop: 32 },
  actions: { width: 280, flexDirection: 'row', alignSelf: 'center', gap: 10 },
  withoutRecentCodes: { marginTop: 30 },
  action: {
    flex: 1,
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderWidth: 1,
    borderColor: COLOR.ORANGE,
    borderRadius: 8,
    backgroundColor: COLOR.WHITE,
  },
  label: { fontFamily: FONT.SEMI_BOLD, color: COLOR.ORANGE },
  currencySign: { fontSize: FONT_SIZE.L },
});
