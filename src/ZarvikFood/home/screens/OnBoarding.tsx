import { StyleSheet } from 'react-native';
import { useAppNavigation } from '@/common/navigation/hooks';
import { type OnboardingSlide, OnboardingSlides } from '@/common/onboarding/OnboardingSlides';
import { FONT, FONT_SIZE } from '@/common/theme/standard';
import { FoodImages } from '@/ZarvikFood/images';
import { markOnboardingSeen } from '@/ZarvikFood/model/storage';
import { moderateScale } from '@/ZarvikFood/theme';

const SLIDES: OnboardingSlide[] = [
  {
    id: '1',
    picture: FoodImages.onboarding1,
    title: 'Choose a Restaurant',
    subtitle: 'Explore restaurants near you and pick a food you want to enjoy.',
  },
  {
    id: '2',
    picture: FoodImages.onboarding2,
    title: 'Place Order',
    subtitle: 'Checkout your favorite food for your next foodtrip and save money by using our vouchers.',
  },
  {
    id: '3',
    picture: FoodImages.onboarding3,
    title: 'Enjoy Your Food',
    subtitle:
      'Our zarvik driver will collect and deliver your order ASAP. Surely, your cravings will be satisfied with just a few clicks.',
  },
];

export function ZarvikFoodOnBoarding() {
  const navigation = useAppNavigation();
  return (
    <OnboardingSlides
      logo={FoodImages.food_header}
      slides={SLIDES}
      appearance={{ background: FoodImages.onboarding_bg, pictureHeightRatio: 0.3, ...styles }}
      // Opens the super-app's home. It is the only screen below this one, and `pop` never removes the first screen.
      onBack={() => navigation.pop(2)}
      onLastSlide={markOnboardingSeen}
      onStart={() => navigation.replace('ZarvikFoodLanding')}
    />
  );
}

const styles = StyleSheet.create({
  title: { fontFamily: FONT.SEMI_BOLD, fontSize: moderateScale(FONT_SIZE.XL + 13), marginTop: 0 },
  subtitle: { fontSize: moderateScale(FONT_SIZE.XL + 1), minHeight: 80 },
  button: { marginHorizontal: 48 },
});
