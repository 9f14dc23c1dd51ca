import { FoodImages } from '@/ZarvikFood/images';

/** Shown if the service has no banners. */
export const SAMPLE_BANNERS = [
  FoodImages.banner_1,
  FoodImages.burger_house,
  FoodImages.pizza_house,
  FoodImages.tea_house,
];
