import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { OnboardingSlides } from '@/common/onboarding/OnboardingSlides';
import { FONT } from '@/common/theme/standard';
import { MallImages } from '@/ZarvikMall/images';
import { saveOnboarding } from '@/ZarvikMall/model/onboarding';

const SLIDES = [
  {
    id: 'browse',
    picture: MallImages.onBoarding1,
    title: 'Shop Endlessly',
    subtitle: ' Browse a large variety of products available from our partner merchants.',
  },
  {
    id: 'cart',
    picture: MallImages.onBoarding2,
    title: 'Add to Cart',
    subtitle: ' Add items to your cart at a lower\n price with additional vouchers that\n we offer.',
  },
  {
    id: 'checkout',
    picture: MallImages.onBoarding3,
    title: 'Easy Checkout',
    subtitle: ' We will deliver your items in\n good condition to your doorstep.',
  },
];

const APPEARANCE = {
  background: MallImages.gradientBG,
  pictureHeightRatio: 0.3,
  title: { fontFamily: FONT.SEMI_BOLD, fontSize: 30, marginTop: 0 },
  subtitle: { maxWidth: 300, fontSize: 18 },
};

export function ZarvikMallOnBoarding() {
  const navigation = useAppNavigation();
  const { userId, landing } = useParams<'ZarvikMallOnBoarding'>();

  async function start() {
    await saveOnboarding(userId);
    navigation.navigate('ZarvikMallLanding', landing);
  }

  return (
    <OnboardingSlides
      logo={MallImages.zarvikmallH}
      slides={SLIDES}
      appearance={APPEARANCE}
      onStart={start}
      // The splash screen is below this one.
      onBack={() => navigation.pop(2)}
    />
  );
}
