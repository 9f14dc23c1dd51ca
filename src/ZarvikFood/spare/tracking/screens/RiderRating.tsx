import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { KeyboardScroll } from '@/common/kit/KeyboardScroll';
import { Page } from '@/common/kit/Page';
import { TextInput } from '@/common/kit/TextInput';
import { FoodOrangeButton } from '@/ZarvikFood/components/buttons';
import { SectionDivider } from '@/ZarvikFood/components/dividers';
import { FoodHeader, FoodHeaderImageBackground } from '@/ZarvikFood/components/FoodHeader';
import { FoodText } from '@/ZarvikFood/components/FoodText';
import { Heading, Section, sharedStyles } from '@/ZarvikFood/components/primitives';
import { FoodImages } from '@/ZarvikFood/images';
import { RatingStars } from '@/ZarvikFood/spare/components/RatingStars';
import { ShopRatingModal } from '../components/ShopRatingModal';
import { type Tip, WalletActions } from '../components/WalletActions';
import { FIRST_TIP } from '../model/tips';

// The food service takes no rating for a rider, so this screen shows sample data and sends nothing.
const RIDER = { name: 'Rico Dela Cruz', contactNo: '0917 000 0007' };
const BALANCE = 0;

export function ZarvikRiderRating() {
  const [rating, setRating] = useState(1);
  const [tip, setTip] = useState<Tip>({ activeTab: FIRST_TIP, otherAmount: '' });
  const [rateComments, setRateComments] = useState('');
  const [isSubmitted, setSubmitted] = useState(false);
  return (
    <Page>
      <FoodHeaderImageBackground searchBox={false}>
        <FoodHeader />
      </FoodHeaderImageBackground>
      <KeyboardScroll>
        <Section style={styles.rider}>
          <Image source={FoodImages.rider1} style={styles.picture} aria-hidden />
          <RiderInformation />
        </Section>
        <SectionDivider />
        <Section>
          <RatingStars rating={rating} onFinishRating={setRating} showReviews isGrayStar />
        </Section>
        <SectionDivider />
        <WalletActions balance={BALANCE} tip={tip} onChange={setTip} />
        <SectionDivider />
        <Section>
          <Heading>What did you like about the delivery?</Heading>
          <TextInput
            value={rateComments}
            onChangeText={setRateComments}
            multiline
            placeholder="Tell us more (Optional)"
            accessibilityLabel="Comments"
            style={[sharedStyles.field, sharedStyles.multilineField, styles.comments]}
          />
          <FoodOrangeButton label="Submit" onPress={() => setSubmitted(!tip.error)} />
        </Section>
      </KeyboardScroll>
      <ShopRatingModal
        visibility={isSubmitted}
        title="Rating Sent!"
        imgSrc={FoodImages.rider1}
        rating={rating}
        readOnly
        showRating
        btnTitle="Confirm"
        onCloseModal={() => setSubmitted(false)}
      >
        <RiderInformation />
      </ShopRatingModal>
    </Page>
  );
}

function RiderInformation() {
  return (
    <View style={styles.rider}>
      <Heading fontSize={17}>{RIDER.name}</Heading>
      <FoodText>{RIDER.contactNo}</FoodText>
    </View>
  );
}

const styles = StyleSheet.create({
  rider: { alignItems: 'center' },
  picture: { width: 138, height: 138, borderRadius: 69 },
  comments: { height: 160 },
});
