const REVIEWS = ['Very Dissatisfied', 'Dissatisfied', 'Fair', 'Satisfied', 'Very Satisfied'];

export const reviewOf = (rating: string | number): string | undefined => REVIEWS[Number(rating) - 1];

/** The picture for one of the five stars. For a string with a decimal point, even "4.0", the last star is half. */
export function starOf(star: number, rating: string | number): 'full' | 'half' | 'empty' {
  if (star <= Number(rating)) return 'full';
  return typeof rating === 'string' && rating.includes('.') && Number(rating[0]) + 1 === star ? 'half' : 'empty';
}
