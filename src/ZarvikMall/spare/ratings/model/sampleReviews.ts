export interface MallSampleReview {
  shop: string;
  /** One entry for each photo. */
  images: number[];
  review: string;
  rating: number;
  date: string;
}

export const SAMPLE_REVIEW: MallSampleReview = {
  shop: 'Bahay Living',
  images: [1, 2, 3],
  review: 'Came well packed and just as in the pictures.',
  rating: 5,
  date: 'May 14, 2021',
};

const SAMPLE_REVIEWS = [4, 3, 5, 1].map((rating, index) => ({
  ...SAMPLE_REVIEW,
  rating,
  images: index % 2 ? [] : SAMPLE_REVIEW.images,
}));

export const FILTERS: { label: string; hasStar?: boolean; reviews: MallSampleReview[] }[] = [
  { label: 'All Comments', reviews: SAMPLE_REVIEWS },
  { label: 'Photos & Videos', reviews: SAMPLE_REVIEWS.filter(({ images }) => images.length > 0) },
  ...[5, 4, 3, 2, 1].map((stars) => ({
    label: `${stars} `,
    hasStar: true,
    reviews: SAMPLE_REVIEWS.filter(({ rating }) => rating === stars),
  })),
];
