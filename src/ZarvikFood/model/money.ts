import { toPesos } from '@/utils/amounts';

// Orders show their amounts without a thousands separator. All of these functions take centavos.

export const formatAmount = (centavos: number) => toPesos(centavos).toFixed(2);

export const peso = (centavos: number) => `₱${formatAmount(centavos)}`;

/** For a dish's screen and the older screens. */
export const php = (centavos: number) => `PHP ${formatAmount(centavos)}`;
