import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useRef, useState } from 'react';
import { BackHandler, ImageBackground, ScrollView, StyleSheet, View } from 'react-native';
import { useParams } from '@/common/navigation/hooks';
import { AlertOverlay } from '@/common/overlay/AlertOverlay';
import { CARD_MARGIN, CustomButton, HeaderDownloadReceipt, QuestionModal } from '@/common/presets/billsload/kit';
import { ToastModal } from '@/common/presets/billsload/ToastModal';
import { COLOR } from '@/common/theme/standard';
import { ReceiptCard } from '../components/ReceiptCard';
import { useHeader } from '../hooks/useHeader';
import { useReceiptFavorite } from '../hooks/useReceiptFavorite';

/** The end of a payment. The only way on is the home: the screens below belong to a payment that is over. */
export function Receipt() {
  const { receipt, paymentData } = useParams<'ZarvikBillsReceipt'>();
  const picture = useRef<View>(null);
  const [capturing, setCapturing] = useState(false);
  const { leave, question, setQuestion, add, goHome, busy, toast, setToast } = useReceiptFavorite(paymentData);

  const download = useMemo(
    () => (
      <HeaderDownloadReceipt
        viewshotRef={picture}
        refNo={receipt.referenceNumber}
        onPressDownloadReceipt={setCapturing}
      />
    ),
    [receipt.referenceNumber],
  );
  useHeader({ title: 'Transaction Receipt', hasBack: false, right: download });
  useFocusEffect(
    useCallback(() => {
      const back = BackHandler.addEventListener('hardwareBackPress', () => true);
      return () => back.remove();
    }, []),
  );

  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <View ref={picture} collapsable={false} style={[styles.content, styles.ground]}>
          <ImageBackground source={require('../assets/images/screen-bg.png')} style={styles.picture}>
            <ReceiptCard receipt={receipt} paymentData={paymentData} isForPicture={capturing} />
          </ImageBackground>
        </View>
      </ScrollView>
      <CustomButton label="OK" hasShadow onPress={leave} />
      <QuestionModal visible={question} setVisible={setQuestion} onPressYes={add} onPressNo={goHome} />
      <ToastModal visible={toast.show} setVisible={setToast} message={toast.message} />
      <AlertOverlay visible={capturing || busy} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR.WHITE },
  content: { flexGrow: 1 },
  // A JPG would be black wherever nothing is drawn.
  ground: { backgroundColor: COLOR.WHITE },
  picture: { flexGrow: 1, paddingVertical: 16, paddingHorizontal: CARD_MARGIN },
});
