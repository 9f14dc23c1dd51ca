import { COLORS, text } from './brand.mjs';
import { drawing } from './drawings.mjs';

const shirt = (color, dark) =>
  `<path d="M11 4 5.5 6.3 1.5 13l5 2.7L8.5 13v14.5a1 1 0 0 0 1 1h13a1 1 0 0 0 1-1V13l2 2.7 5-2.7-4-6.7L21 4Z" fill="${color}"/><path d="M11 4a5 4.2 0 0 0 10 0Z" fill="${dark}"/><path d="m2.3 11.7 5 2.7M29.7 11.7l-5 2.7M8.5 26.5h15" stroke="${dark}" stroke-width=".7"/>`;

const backpack = (color, dark) =>
  `<path d="M12.5 6V4.5a2 2 0 0 1 2-2h3a2 2 0 0 1 2 2V6" fill="none" stroke="${dark}" stroke-width="1.6"/><rect x="3" y="17" width="26" height="10" rx="2.5" fill="${dark}"/><path d="M6 14a8.5 8.5 0 0 1 8.5-8.5h3A8.5 8.5 0 0 1 26 14v13a3 3 0 0 1-3 3H9a3 3 0 0 1-3-3Z" fill="${color}"/><rect x="9.5" y="18" width="13" height="9" rx="2" fill="${dark}"/><path d="M9.5 21h13M20 21v2.5" stroke="#FFE08A" stroke-width=".9" stroke-linecap="round"/><path d="m16 9.5 2.3 2.5-2.3 2.5-2.3-2.5Z" fill="#FFE08A"/>`;

const mask = (color, dark, pleats) =>
  `<path d="M6 11C-1 9-1 22 6 20.5M26 11c7-2 7 11 0 9.5" fill="none" stroke="${dark}" stroke-width="1"/><path d="M5.5 10.5Q16 6 26.5 10.5V21Q16 28 5.5 21Z" fill="${color}"/><path d="${pleats ? 'M8.5 13.5h15M8.5 16.7h15M8.5 19.9h15' : 'M16 8.5v16'}" stroke="${dark}" stroke-width=".8" stroke-linecap="round"/>`;

const blade = (rotation) =>
  `<ellipse cx="16" cy="7.3" rx="3.1" ry="4.6" fill="#2F8F86" transform="rotate(${rotation} 16 12.5)"/>`;
const spoke = (rotation) => `<path d="M16 2v21" transform="rotate(${rotation} 16 12.5)"/>`;

/** Drawings that the icon packages lack, in a square of 32. */
const PRODUCT_DRAWINGS = {
  'rice-cooker': `<path d="M8 27h4v2.5H8ZM20 27h4v2.5h-4Z" fill="#3D3D3D"/><rect x=".8" y="14" width="30.4" height="3" rx="1.5" fill="#3D3D3D"/><rect x="13" y="3.5" width="6" height="3.5" rx="1.5" fill="#3D3D3D"/><path d="M5 12c1-8 21-8 22 0Z" fill="#B9D8E6"/><path d="M9 10q2.5-2 6-2.2" fill="none" stroke="#fff" stroke-linecap="round"/><path d="M4 12h24v11a5 5 0 0 1-5 5H9a5 5 0 0 1-5-5Z" fill="#D8402F"/><rect x="3.3" y="11.2" width="25.4" height="1.8" rx=".9" fill="#E9E4DA"/><path d="M11.5 28v-8a2 2 0 0 1 2-2h5a2 2 0 0 1 2 2v8Z" fill="#fff"/><circle cx="14.3" cy="21" r=".9" fill="${COLORS.green}"/><circle cx="17.7" cy="21" r=".9" fill="${COLORS.yellow}"/><rect x="13.5" y="23.7" width="5" height="2" rx=".8" fill="#3D3D3D"/>`,
  mug: `<path d="M23 13h2a4.7 4.7 0 0 1 0 9.4h-2" fill="none" stroke="#24726B" stroke-width="2.6"/><path d="M4.5 9.5h19V24a5 5 0 0 1-5 5h-9a5 5 0 0 1-5-5Z" fill="#2F8F86"/><path d="M4.5 23.5h19v.5a5 5 0 0 1-5 5h-9a5 5 0 0 1-5-5Z" fill="#E8CFA4"/><ellipse cx="14" cy="9.5" rx="9.5" ry="2.2" fill="#F6F2EA"/><ellipse cx="14" cy="9.8" rx="8" ry="1.4" fill="#6B4226"/><path d="M11.5 5.5q-1.5-1.7 0-3.5M16.5 5.5q-1.5-1.7 0-3.5M7.7 14v6" fill="none" stroke="#fff" stroke-linecap="round"/>`,
  fan: `<path d="M14.5 22h3v6h-3Z" fill="#6E7B85"/><path d="M8 30.5c0-4.5 16-4.5 16 0Z" fill="#39424E"/><circle cx="16" cy="12.5" r="10.7" fill="#fff"/>${[15, 135, 255].map(blade).join('')}<g stroke="#9FB0BA" stroke-width=".3">${[0, 30, 60, 90, 120, 150].map(spoke).join('')}</g><circle cx="16" cy="12.5" r="10.7" fill="none" stroke="#6E7B85" stroke-width="1"/><circle cx="16" cy="12.5" r="2.3" fill="#39424E"/>`,
  'coffee-bag': `<path d="M8 5h16l2.5 23a2 2 0 0 1-2 2h-17a2 2 0 0 1-2-2Z" fill="#B9824A"/><rect x="7.3" y="2" width="17.4" height="4" rx=".8" fill="#8A5A2E"/><rect x="9.5" y="11" width="13" height="15" rx="1.5" fill="${COLORS.cream}"/><g transform="rotate(30 16 16.7)"><ellipse cx="16" cy="16.7" rx="2.9" ry="3.9" fill="#5A3A2A"/><path d="M16 13q-1.5 2 0 3.7t0 3.7" fill="none" stroke="${COLORS.cream}" stroke-width=".6"/></g><path d="M12.5 23.2h7" stroke="#C8452D" stroke-width="1.3" stroke-linecap="round"/>`,
  'pet-bowl': `<path d="M7 14c2-7 16-7 18 0Z" fill="#8A5A2E"/><g fill="#B9824A"><circle cx="12" cy="11.5" r="1.2"/><circle cx="16" cy="10.3" r="1.2"/><circle cx="20" cy="11.7" r="1.2"/></g><path d="M5.5 13.5h21L30 25H2Z" fill="#9FB0BA"/><rect x="4.5" y="12.7" width="23" height="2" rx="1" fill="#CFDAE0"/><rect x="1.3" y="24" width="29.4" height="2.2" rx="1.1" fill="#39424E"/><g fill="#fff"><ellipse cx="16" cy="21" rx="2" ry="1.5"/><circle cx="13.2" cy="18.8" r=".9"/><circle cx="15" cy="17.5" r=".9"/><circle cx="17" cy="17.5" r=".9"/><circle cx="18.8" cy="18.8" r=".9"/></g>`,
  headphones: `<path d="M5.5 18v-3.5a10.5 10.5 0 0 1 21 0V18" fill="none" stroke="#39424E" stroke-width="2.6"/><path d="M9.5 6.3a10.5 10.5 0 0 1 13 0" fill="none" stroke="#D8402F" stroke-width="3.6" stroke-linecap="round"/><rect x="2" y="17" width="7" height="11" rx="3.5" fill="#D8402F"/><rect x="23" y="17" width="7" height="11" rx="3.5" fill="#D8402F"/><rect x="6.5" y="15.5" width="4.5" height="14" rx="2.2" fill="#39424E"/><rect x="21" y="15.5" width="4.5" height="14" rx="2.2" fill="#39424E"/>`,
  shirt: shirt('#2F6F9F', '#22557C'),
  'red-backpack': backpack('#D8402F', '#A52C20'),
  'blue-backpack': backpack('#3A86C8', '#275F92'),
  'green-backpack': backpack('#3C9A6A', '#28714C'),
  'medical-mask': mask('#7CC4E4', '#3F93B8', true),
  'cloth-mask': mask('#39424E', '#6E7B85'),
  'copper-mask': mask('#C9824E', '#8F5326'),
};

/** A product in its natural colors, centered at x, y. */
export function productDrawing(name, x, y, size, rotation = 0) {
  const position = { x: x - size / 2, y: y - size / 2, size, rotation };
  if (!PRODUCT_DRAWINGS[name]) return drawing(name, { ...position, keepsColors: true });
  return `<g transform="translate(${position.x} ${position.y}) rotate(${rotation} ${size / 2} ${size / 2}) scale(${size / 32})">${PRODUCT_DRAWINGS[name]}</g>`;
}

const BACKDROPS = [
  ['#FFE9C2', '#FFDC9E'],
  ['#D9ECF5', '#C2DFEE'],
  ['#DDEFDC', '#C6E3C6'],
  ['#FBDDD5', '#F6C9BD'],
  ['#E8E0F4', '#D8CCEC'],
  ['#F3E9D8', '#E8D9BF'],
  ['#D5EFEA', '#BAE3DB'],
];

/**
 * A product in front of a plain background, as in a shop's photo. It stays visible if the picture is cropped to a
 * square.
 */
export function productPhoto(name, backdrop, { width = 750, height = 500, zoom = 0.68, rotation = 0, label } = {}) {
  const [wall, floor] = BACKDROPS[backdrop % BACKDROPS.length];
  const [x, y, size] = [width / 2, height / 2, height * zoom];
  return {
    body:
      `<rect width="${width}" height="${height}" fill="${wall}"/><rect y="${height * 0.72}" width="${width}" height="${height}" fill="${floor}"/>` +
      `<ellipse cx="${x}" cy="${y + size * 0.47}" rx="${size * 0.44}" ry="${size * 0.05}" opacity=".09"/>${productDrawing(name, x, y, size, rotation)}` +
      (label
        ? text(label, { x, y: y + size * 0.14, size: size * 0.19, font: 'Jost', fill: COLORS.white, anchor: 'middle' })
        : ''),
    width,
    height,
    colors: 96,
  };
}
