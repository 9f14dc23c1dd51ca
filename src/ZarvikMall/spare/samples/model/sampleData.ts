import { MallImages } from '@/ZarvikMall/images';

const MASKS = [
  { image: MallImages.clothfacemask, price: 80, stock: 35, sold: 187, label: 'Cloth Face Mask' },
  { image: MallImages.medicalfacemask, price: 190, stock: 201, sold: 407, label: 'Medical Face Mask' },
] as const;

export const sampleProducts = (length: number) =>
  Array.from({ length }, (_, index) => ({ ...MASKS[index % 2 ? 1 : 0], rating: 5 - (index % 4) }));

export const testData2Suggestions = sampleProducts(10);
export const suggestionsArr2 = sampleProducts(10);

export interface MallSampleVoucher {
  type: string;
  label: string;
  description: string;
  /** 1 if the voucher has been claimed. */
  status: number;
}

export const FREE_SHIPPING: MallSampleVoucher = {
  type: 'FREE SHIPPING',
  label: 'Free Shipping Voucher',
  description: 'Valid until: 5.14.2021',
  status: 0,
};
