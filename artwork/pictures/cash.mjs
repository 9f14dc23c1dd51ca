import { COLORS, text } from '../paint/brand.mjs';
import { prefixPaths } from '../paint/prefixPaths.mjs';
import { advert, companyIcon } from '../paint/templates.mjs';

const outlets = {
  agos: ['waves', '#2F7F86'],
  alab: ['fire', '#C2503A'],
  bayani: ['medal', '#3B6EA8'],
  dalisay: ['drop', '#4C8DBF'],
  ginto: ['coins', '#A9791C'],
  kislap: ['sparkle', '#7A4E9E'],
  likha: ['hand-coins', '#B8506A'],
  luntian: ['clover', '#3F8F5B'],
  mutya: ['crown', '#5B5F97'],
  sigla: ['lightning', '#C46A1E'],
  tala: ['shooting-star', '#34497A'],
  yaman: ['treasure-chest', '#7B5136'],
};

/** The name of another company in plain letters, which replaces its logo. */
const nameLogo = (words, size, background) => ({
  body: `<rect width="270" height="270" rx="60" fill="${background}"/>${text(words, { x: 135, y: 135 + size * 0.35, size, anchor: 'middle', fill: COLORS.white })}`,
  width: 270,
  height: 270,
});

export const cash = {
  ...prefixPaths('sandbox/pictures/', {
    ...Object.fromEntries(
      Object.entries(outlets).map(([name, [shape, color]]) => [
        `outlets/${name}.png`,
        companyIcon(`${shape}-fill`, color),
      ]),
    ),
    'cash-in-banner.png': advert('Cash in right here', {
      width: 1110,
      height: 300,
      subtitle: 'By card, online bank or QX Wallet',
      drawingName: 'wallet',
      background: COLORS.yellow,
      circleColor: COLORS.pale,
    }),
  }),
  ...prefixPaths('src/ZarvikWallet/spare/cash/assets/', {
    'bdo.png': nameLogo('BDO', 92, '#4A5560'),
    'gcash.png': nameLogo('GCash', 72, '#3F8F5B'),
    'payvorna.png': companyIcon('credit-card-fill', '#5B5F97', 270),
  }),
};
