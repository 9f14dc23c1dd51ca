import { type ReactNode, useMemo, useRef, useState } from 'react';
import { Image, ImageBackground, type ImageSourcePropType, ScrollView, StyleSheet, View } from 'react-native';
import type { AdsPlacement } from '@/utils/ads';
import { Text } from '../kit/Text';
import { useHardwareBack } from '../navigation/useHardwareBack';
import { AlertOverlay } from '../overlay/AlertOverlay';
import { DetailRow } from '../presets/billsload/DetailRow';
import { screen_bg } from '../presets/billsload/images';
import { CARD_MARGIN, CustomButton, HeaderDownloadReceipt, Separator } from '../presets/billsload/kit';
import { ReceiptSeparator } from '../presets/billsload/ReceiptSeparator';
import { useHeader } from '../presets/billsload/useHeader';
import { GoogleAdsLargeBanner } from '../presets/classic/ads';
import { SUPER_APP_THEME } from '../theme/superApp';

const { COLOR, FONT_FAMILY, SHADOW } = SUPER_APP_THEME;

export type ReceiptRow = readonly [label: string, value: ReactNode];

interface ReceiptLayoutProps {
  /** The payee, at the top of the card. */
  children: ReactNode;
  /** The first row. The reference number is also part of the saved picture's file name. */
  reference: readonly [label: string, refNo: string];
  rows: readonly ReceiptRow[];
  adsPlacement?: AdsPlacement;
  wordmark: { source: ImageSourcePropType; name: string };
  background?: ImageSourcePropType;
  onOk: () => void;
}

/** A receipt screen with a card that can be saved as a picture. Only "OK" closes it. */
export function ReceiptLayout({
  children,
  reference: [referenceLabel, refNo],
  rows,
  adsPlacement,
  wordmark,
  background = screen_bg,
  onOk,
}: ReceiptLayoutProps) {
  const receiptView = useRef<View>(null);
  const [isDownloading, setDownloading] = useState(false);
  const downloadButton = useMemo(
    () => <HeaderDownloadReceipt viewshotRef={receiptView} refNo={refNo} onPressDownloadReceipt={setDownloading} />,
    [refNo],
  );
  useHeader({ title: 'Transaction Receipt', hasBack: false, right: downloadButton });
  useHardwareBack(() => {});

  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <View ref={receiptView} collapsable={false} style={[styles.content, styles.whiteBackground]}>
          <ImageBackground source={background} style={styles.background}>
            <View style={[styles.card, isDownloading ? styles.border : SHADOW]}>
              <View style={styles.header}>{children}</View>
              <Separator />
              <View style={styles.rows}>
                <DetailRow label={referenceLabel} value={refNo} valueStyle={styles.reference} />
                {rows.map(([label, value]) => (
                  <DetailRow key={label} label={label} value={value} />
                ))}
              </View>
              {adsPlacement && <GoogleAdsLargeBanner adsPlacement={adsPlacement} />}
              <ReceiptSeparator />
              <View style={styles.footer}>
                <Text style={styles.footerText}>A copy of this receipt will be delivered on the email provided.</Text>
                <Image source={wordmark.source} style={styles.wordmark} resizeMode="contain" alt={wordmark.name} />
              </View>
            </View>
          </ImageBackground>
        </View>
      </ScrollView>
      <CustomButton label="OK" hasShadow onPress={onOk} />
      <AlertOverlay visible={isDownloading} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR.WHITE },
  content: { flexGrow: 1 },
  // Without a background color, the saved JPG would have a black background.
  whiteBackground: { backgroundColor: COLOR.WHITE },
  background: { flexGrow: 1, paddingVertical: 16, paddingHorizontal: CARD_MARGIN },
  card: { backgroundColor: COLOR.WHITE, borderRadius: 12 },
  // Replaces the shadow, which would become a gray frame in the saved picture.
  border: { borderWidth: 1, borderColor: COLOR.MEDIUM_DARK },
  header: { alignItems: 'center', gap: 8, padding: 16 },
  rows: { padding: 16, gap: 14 },
  reference: { fontFamily: FONT_FAMILY.BOLD, color: COLOR.ORANGE },
  footer: { alignItems: 'center', gap: 12, paddingHorizontal: 24, paddingTop: 4, paddingBottom: 20 },
  footerText: { fontSize: 12, lineHeight: 17, textAlign: 'center' },
  wordmark: { width: 120, height: 30 },
});
