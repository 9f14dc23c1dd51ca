import { COLORS, text } from '../paint/brand.mjs';
import { drawing } from '../paint/drawings.mjs';
import { prefixPaths } from '../paint/prefixPaths.mjs';
import { companyIcon } from '../paint/templates.mjs';

const INK = '#27506B';

/** The empty card, in a box of 540 by 340. */
const emptyCard = `<rect width="540" height="340" rx="24" fill="#EAF6FB" stroke="${COLORS.sky}" stroke-width="4"/>`;
const labeledValue = (label, value, x, y) =>
  text(label, { x, y, size: 14, weight: 500, fill: INK }) + text(value, { x, y: y + 25, size: 23 });

const front = `${emptyCard}<path d="M0 64V24Q0 0 24 0H516Q540 0 540 24V64Z" fill="${INK}"/>${text('SAMPLE IDENTITY CARD', { x: 270, y: 42, size: 25, fill: COLORS.white, anchor: 'middle', spacing: 2 })}<rect x="26" y="88" width="156" height="190" rx="12" fill="${COLORS.white}"/><path d="M40 278Q44 226 104 226T168 278Z" fill="${COLORS.orange}"/>${drawing('person', { x: 36, y: 100, size: 136 })}${labeledValue('NAME', 'JUAN DELA CRUZ', 206, 104)}${labeledValue('DATE OF BIRTH', 'MAY 17, 1990', 206, 166)}${labeledValue('ID NUMBER', 'N01-23-456789', 206, 228)}${text('NOT A REAL DOCUMENT', { x: 270, y: 316, size: 16, fill: INK, anchor: 'middle', spacing: 3 })}`;

const bars = Array.from(
  { length: 46 },
  (_, i) => `<rect x="${40 + i * 10}" y="238" width="${2 + ((i * i) % 7)}" height="70"/>`,
);
const back = `${emptyCard}<rect y="30" width="540" height="52" fill="${INK}"/>${labeledValue('ADDRESS', '12 SAMPAGUITA ST, MAKATI', 40, 120)}${labeledValue('ISSUED', 'JAN 05, 2026', 40, 182)}${labeledValue('VALID UNTIL', 'JAN 05, 2036', 290, 182)}<g fill="${COLORS.dark}">${bars.join('')}</g>`;

const scaledAt = (x, y, scale, body) => `<g transform="translate(${x} ${y}) scale(${scale})">${body}</g>`;

/** A camera's picture, with the subject in the middle. */
const cameraPicture = (background, body) => ({
  body: scaledAt(0, 0, 1.5, `<rect width="720" height="1280" fill="${background}"/>${body}`),
  width: 1080,
  height: 1920,
});

const TABLE = '#8A7460';
const wall =
  '<rect x="40" y="130" width="190" height="250" rx="12" fill="#F4EEE2"/><rect x="58" y="148" width="154" height="214" rx="6" fill="#BFE3F2"/>';
const personAt = (y, size) =>
  `<path d="M20 1280C20 ${y + size + 60} 160 ${y + size - 40} 360 ${y + size - 40}S700 ${y + size + 60} 700 1280Z" fill="${COLORS.orange}"/>${drawing('person', { x: 360 - size / 2, y, size })}`;

const samples = {
  'id-front.png': cameraPicture(TABLE, scaledAt(90, 470, 1, front)),
  'id-back.png': cameraPicture(TABLE, scaledAt(90, 470, 1, back)),
  'face.png': cameraPicture('#D9D2C4', wall + personAt(330, 520)),
  'face-with-id.png': cameraPicture(
    '#D9D2C4',
    `${wall + personAt(290, 440)}${scaledAt(192, 735, 0.62, front)}<ellipse cx="186" cy="860" rx="30" ry="48" fill="#FFC83D"/>`,
  ),
};

const storedPhoto = (body) => ({
  body: `<rect width="600" height="400" fill="${TABLE}"/>${scaledAt(30, 30, 1, body)}`,
  width: 600,
  height: 400,
});

const channels = {
  'channel-viber.png': companyIcon('phone-call-fill', '#5B5F97', 120),
  'channel-whats-app.png': companyIcon('chat-teardrop-dots-fill', '#2F7F86', 120),
  'channel-telegram.png': companyIcon('chat-centered-text-fill', '#8A5A44', 120),
  'channel-skype.png': companyIcon('video-camera-fill', '#6B7F3A', 120),
  'channel-messenger.png': companyIcon('chats-fill', '#A8506B', 120),
  'channel-phone-call.png': companyIcon('phone-fill', COLORS.orange, 120),
};

export const verification = {
  ...prefixPaths('src/ZarvikWallet/verification/assets/', { ...samples, ...channels }),
  ...prefixPaths('sandbox/pictures/', {
    ...channels,
    'stored-id-front.png': storedPhoto(front),
    'stored-id-back.png': storedPhoto(back),
    'stored-id-blurred.png': storedPhoto(
      `<filter id="blur"><feGaussianBlur stdDeviation="6"/></filter><g filter="url(#blur)">${front}</g>`,
    ),
  }),
};
