import { FoodImages } from '../../images';

/** Shown where the service has published none. */
export const SAMPLE_BANNERS = [
  FoodImages.banner_1,
  FoodImages.burger_house,
  FoodImages.pizza_house,
  FoodImages.tea_house,
];
