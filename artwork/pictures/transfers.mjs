import { createHash } from 'node:crypto';
import { toQR } from 'toqr';
import { COLORS, logoMark, text } from '../paint/brand.mjs';
import { drawing } from '../paint/drawings.mjs';
import { prefixPaths } from '../paint/prefixPaths.mjs';
import { companyIcon } from '../paint/templates.mjs';
import { portrait } from './sandbox.mjs';

const BANK_COLORS = ['#3B6EA8', '#2F7F86', '#3F8F5B', '#B8506A', '#5B5F97', '#7A4E9E', '#4A5560'];

const banks = {
  'agila-savings': 'bird',
  'amihan-bank': 'wind',
  'anahaw-rural': 'tree-palm',
  'bangko-kalayaan': 'flag',
  'bangko-silangan': 'sun-horizon',
  'bituin-digital': 'star',
  'bukid-farmers': 'plant',
  'dagat-maritime': 'anchor',
  'habagat-bank': 'cloud-rain',
  'haligi-trust': 'bank',
  'hiyas-savings': 'diamond',
  'ilaw-thrift': 'lamp',
  'kabundukan-cooperative': 'mountains',
  'kalasag-bank': 'shield',
  'lakbay-bank': 'compass',
  'layag-commercial': 'sailboat',
  'narra-trust': 'tree',
  'parola-bank': 'lighthouse',
  'perlas-bank': 'circles-three',
  'sampaguita-savings': 'flower',
  'sinag-bank': 'sun',
  'tahanan-home': 'house',
  'tulay-bank': 'bridge',
  'ugat-rural': 'leaf',
  'lumang-bayan': 'castle-turret',
};

const friends = {
  bea: 'woman-curly-hair-medium',
  celia: 'old-woman-medium',
  dante: 'man-beard-medium',
  luz: 'woman-medium',
  paolo: 'man-curly-hair-medium',
  tess: 'woman-medium-dark',
};

/** Returns the same token as `sandbox/transfers/tokens.ts`. */
const tokenFor = (subject) => createHash('sha512').update(subject).digest('base64url');

const HIGH_CORRECTION = 2;

function qrCode(content) {
  const dark = toQR(content, HIGH_CORRECTION);
  const count = Math.sqrt(dark.length);
  const squareSize = Math.floor(440 / count);
  const left = Math.round(300 - (squareSize * count) / 2);
  const path = [...dark.keys()]
    .filter((index) => dark[index])
    .map(
      (index) =>
        `M${left + (index % count) * squareSize} ${left + 90 + Math.floor(index / count) * squareSize}h${squareSize}v${squareSize}h-${squareSize}z`,
    );
  return `<path d="${path.join('')}" fill="${COLORS.dark}"/>`;
}

/** A card with a QR code for the counter of a shop. */
const qrCard = (title, inside, background = COLORS.yellow) => ({
  body: `<rect width="600" height="760" fill="${background}"/><rect x="40" y="130" width="520" height="520" rx="24" fill="${COLORS.white}"/>${inside}${text(title, { x: 300, y: 84, size: 44, anchor: 'middle' })}${background === COLORS.yellow ? logoMark({ x: 265, y: 670, size: 70, background: COLORS.orange }) : ''}`,
  width: 600,
  height: 760,
});

const GRAY = '#DADDE2';

export const transfers = prefixPaths('sandbox/pictures/', {
  ...Object.fromEntries(
    Object.entries(banks).map(([name, shape], index) => [
      `banks/${name}.png`,
      companyIcon(`${shape}-fill`, BANK_COLORS[index % BANK_COLORS.length]),
    ]),
  ),
  ...Object.fromEntries(Object.entries(friends).map(([name, face]) => [`friends/${name}.png`, portrait(face, true)])),
  'shop-kape-kanto.png': companyIcon('coffee-fill', '#7B5136'),
  'qr/shop-with-fee.png': qrCard('Kape Kanto', qrCode(tokenFor('terminal 1'))),
  'qr/shop-without-fee.png': qrCard('Tindahan ni Nena', qrCode(tokenFor('terminal 2'))),
  'qr/friend.png': qrCard('Bea V.', qrCode(tokenFor('+639170000030 0'))),
  'qr/not-ours.png': qrCard('Our menu', qrCode('https://menu.example/table/7'), GRAY),
  'qr/no-code.png': qrCard('Cash only', drawing('coin', { x: 150, y: 240, size: 300 }), GRAY),
});
