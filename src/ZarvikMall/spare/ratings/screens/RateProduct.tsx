import { StyleSheet, View } from 'react-native';
import { KeyboardScroll } from '@/common/kit/KeyboardScroll';
import { Stars } from '@/common/kit/Stars';
import { Text } from '@/common/kit/Text';
import { TextInput } from '@/common/kit/TextInput';
import { useParams } from '@/common/navigation/hooks';
import { MallButton, MallPicture, Separator } from '@/ZarvikMall/components';
import { useMallHeader } from '@/ZarvikMall/hooks/useMallHeader';
import { MallImages } from '@/ZarvikMall/images';
import type { RateProductParams } from '@/ZarvikMall/spare/routes';
import { MALL_COLOR } from '@/ZarvikMall/theme';
import { Uploads } from '../components/Uploads';
import { useRating } from '../hooks/useRating';

export function ZarvikMallRateProduct() {
  useMallHeader('Rate Product');
  const params = useParams<'ZarvikMallRateProduct'>();
  return <RatingForm key={`${params.orderData?.referenceNum} ${params.orderData?.productId}`} {...params} />;
}

function RatingForm(params: RateProductParams) {
  const { rating, setRating, submit } = useRating(params);
  const product = params.orderData?.product;
  return (
    <View style={styles.screen}>
      <KeyboardScroll style={styles.content}>
        {product && (
          <>
            <View style={styles.product}>
              <MallPicture uri={product.img?.filename} fallback={MallImages.coppermask} style={styles.picture} />
              <View style={styles.names}>
                <Text>{product.itemname}</Text>
                <Text style={styles.faint}>Variation: None</Text>
              </View>
            </View>
            <Separator />
            <View style={styles.question}>
              <Text style={styles.title}>How was your purchase</Text>
              <Text style={styles.faint}>Kindly select a star rating</Text>
              <Stars
                rating={rating.star}
                onChange={(star) => setRating({ star })}
                size={30}
                gap={14}
                color={MALL_COLOR.STAR}
                emptyColor={MALL_COLOR.BORDER}
              />
            </View>
            <TextInput
              value={rating.feedback}
              onChangeText={(feedback) => setRating({ feedback })}
              multiline
              placeholder="(Write your feedback here)"
              accessibilityLabel="Feedback"
              style={styles.feedback}
            />
            <Uploads images={rating.images} setRating={setRating} />
          </>
        )}
        <MallButton label="Submit" onPress={submit} delay={0} />
      </KeyboardScroll>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MALL_COLOR.WHITE },
  content: { gap: 16, padding: 15 },
  product: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 60, height: 60, borderRadius: 8 },
  names: { flex: 1, gap: 4 },
  faint: { color: MALL_COLOR.GRAY },
  question: { alignItems: 'center', gap: 4 },
  title: { fontSize: 15 },
  feedback: {
    minHeight: 150,
    padding: 12,
    textAlignVertical: 'top',
    borderRadius: 8,
    borderWidth: 1,
    borderColor: MALL_COLOR.MEDIUM,
  },
});
