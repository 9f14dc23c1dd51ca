// The ingredients and the crockery of the dishes, seen from above in a square of 200.

let seed = 1;

/** Seeds the random positions with the name of a dish, so that its picture is the same at every run. */
export function seedRandom(name) {
  seed = [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 2147483647, 7);
}

function random() {
  seed = (seed * 48271) % 2147483647;
  return seed / 2147483647;
}

/** Lightens a color if the amount is positive, and darkens it if it is negative. */
export function shade(hex, amount) {
  const channel = (at) => Number.parseInt(hex.slice(at, at + 2), 16);
  const mixed = [1, 3, 5].map((at) => channel(at) + ((amount > 0 ? 255 : 0) - channel(at)) * Math.abs(amount));
  return `#${mixed.map((value) => Math.round(value).toString(16).padStart(2, '0')).join('')}`;
}

export const place = (body, x, y, rotation = 0, size = 1) =>
  `<g transform="translate(${x} ${y}) rotate(${rotation}) scale(${size})">${body}</g>`;
export const circle = (r, fill, x = 0, y = 0) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`;
export const ellipse = (rx, ry, fill, x = 0, y = 0) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"/>`;
export const roundedRect = (w, h, r, fill, x = 0, y = 0) =>
  `<rect x="${x - w / 2}" y="${y - h / 2}" width="${w}" height="${h}" rx="${r}" fill="${fill}"/>`;
export const filledPath = (d, fill) => `<path d="${d}" fill="${fill}"/>`;
export const strokedPath = (d, color, width) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
export const ring = (r, color, width) => `<circle r="${r}" fill="none" stroke="${color}" stroke-width="${width}"/>`;
export const repeat = (count, draw) => Array.from({ length: count }, (_, i) => draw(i)).join('');

export const SHADOW = 'rgba(70,30,0,0.16)';

/** The path of an irregular round shape. */
function outline(r, wobble, corners) {
  const points = Array.from({ length: corners }, (_, i) => {
    const angle = (i / corners) * 2 * Math.PI;
    const radius = r * (1 + (random() - 0.5) * wobble);
    return [Math.cos(angle) * radius, Math.sin(angle) * radius];
  });
  const middle = (i) => points[i % corners].map((value, axis) => (value + points[(i + 1) % corners][axis]) / 2);
  return `M${middle(0)}${repeat(corners, (i) => `Q${points[(i + 1) % corners]} ${middle(i + 1)}`)}Z`;
}

export const blob = (r, fill, wobble = 0.2) => filledPath(outline(r, wobble, 11), fill);

/** Spreads pieces evenly over a disc, each with a random rotation. */
export function scatter(count, radius, piece, x = 0, y = 0) {
  const start = random() * 6;
  return repeat(count, (i) => {
    const distance = count === 1 ? 0 : radius * Math.sqrt((count - i - 0.6) / count);
    const angle = start + i * 2.4 + random() * 0.4;
    return place(
      piece(i),
      x + Math.cos(angle) * distance,
      y + Math.sin(angle) * distance,
      random() * 360,
      0.88 + random() * 0.24,
    );
  });
}

/** Arranges pieces in a circle. */
export const inCircle = (count, radius, piece, start = 0) =>
  repeat(count, (i) => place(place(piece(i), radius, 0), 0, 0, start + (i * 360) / count));

/** Arranges pieces in a row, with small random differences. */
export const inRow = (count, gap, piece) =>
  repeat(count, (i) => place(piece(i), (random() - 0.5) * 8, (i - (count - 1) / 2) * gap, (random() - 0.5) * 6));

// Crockery

export const plate = (rim = '#FFFFFF') =>
  circle(92, SHADOW, 3, 6) + circle(92, rim) + circle(76, '#F1ECE4') + circle(73, '#FFFFFF', 1, 2);
export const bowl = (clay, broth) =>
  circle(90, SHADOW, 3, 7) +
  circle(90, clay) +
  circle(82, shade(clay, 0.75)) +
  circle(76, shade(broth, -0.1)) +
  circle(73, broth, 1, 2);
export const leafTray = () =>
  `${circle(94, SHADOW, 3, 6)}${circle(94, '#B9813F')}${inCircle(44, 90, () => strokedPath('M-2 -2 2 2', '#DDB070', 3))}${circle(85, '#E2BC80')}${circle(80, '#3F9142')}${repeat(
    15,
    (i) => {
      const x = (i - 7) * 10;
      const half = Math.sqrt(78 ** 2 - x ** 2);
      return place(strokedPath(`M${x} ${-half}V${half}`, '#57AA52', 1.6), 0, 0, 25);
    },
  )}`;
export const sizzler = () =>
  roundedRect(190, 156, 60, SHADOW, 3, 6) +
  roundedRect(190, 156, 60, '#B9773A') +
  ellipse(86, 68, '#26221F') +
  ellipse(78, 60, '#3D3733');
export const board = () => circle(95, SHADOW, 3, 6) + circle(95, '#C8904F') + ring(90, '#DBA968', 2);
export const steamer = () =>
  circle(90, SHADOW, 3, 7) +
  circle(90, '#C99A52') +
  ring(84, '#E8C688', 4) +
  circle(76, '#A97A38') +
  circle(70, '#FFF6E0');
export const chopsticks = () => strokedPath('M20 88 98 -18M34 92 99 -4', '#8A4B1E', 4.5);
export const dip = (sauce) =>
  circle(19, SHADOW, 1, 2) + circle(19, '#F5EFE6') + circle(14, sauce) + ellipse(4, 2, shade(sauce, 0.45), -4, -6);

// Ingredients

export function chunk(color, r = 15) {
  const d = outline(r * 1.15, 0.5, 6);
  return (
    place(filledPath(d, shade(color, -0.3)), 0, 0, 0, 1.08) +
    filledPath(d, color) +
    strokedPath(
      `M${-r * 0.45} ${-r * 0.2}q${r * 0.3} ${-r * 0.35} ${r * 0.7} ${-r * 0.22}`,
      shade(color, 0.32),
      r * 0.2,
    )
  );
}
export const cube = (color, side = 14) =>
  roundedRect(side, side, side / 4, shade(color, -0.16)) + roundedRect(side - 3, side - 3, side / 5, color, -0.8, -0.8);
export const stick = (color, length = 30, width = 6) =>
  roundedRect(length, width, width / 2.4, shade(color, -0.15)) +
  roundedRect(length - 2, width * 0.62, width / 3, color, 0, -width * 0.14);
export const leaf = (color = '#3E9B45', size = 1) =>
  place(
    filledPath('M-13 0Q-2 -12 14 0Q-2 12 -13 0Z', color) + strokedPath('M-12 0H8', shade(color, 0.35), 1.2),
    0,
    0,
    0,
    size,
  );
export const scallion = () => ring(2.6, '#5DB648', 1.9);
export const crumb = (color) => roundedRect(3.4, 2.4, 1, color);
export const chili = (color = '#E02B20') =>
  filledPath('M-14 -3Q2 -7 18 4Q0 3 -14 3Z', color) + strokedPath('M-14 0q-4 0-6-3', '#3E8B3A', 3);
export const fruitSlice = (skin, flesh, r = 13) =>
  circle(r, skin) +
  circle(r * 0.84, shade(flesh, 0.4)) +
  inCircle(6, r * 0.45, () => ellipse(r * 0.27, r * 0.17, flesh));
export const calamansi = () => fruitSlice('#3F9B35', '#F7B824', 10);
export const tomato = () => fruitSlice('#E5392B', '#E5392B');
export const cucumber = () => fruitSlice('#3A8C3C', '#BADF8E', 12);
export const boiledEgg = () =>
  ellipse(18, 14, SHADOW, 1, 1.5) + ellipse(18, 14, '#FFFDF6') + circle(8.5, '#FBB116', -2, 0);
export const friedEgg = () => {
  const d = outline(33, 0.28, 9);
  return (
    place(filledPath(d, '#E5B565'), 0, 0, 0, 1.07) +
    filledPath(d, '#FFFDF6') +
    circle(13, '#F79A12') +
    circle(11, '#FDB515', -1, -1) +
    ellipse(4, 2.4, '#FFE9A6', -4, -5)
  );
};
export const rice = (r = 36, color = '#FFFEFA') =>
  circle(r + 1, SHADOW, 1, 2) +
  blob(r + 2, shade(color, -0.07), 0.08) +
  scatter(Math.round(r * r * 0.13), r - 2, () => ellipse(4, 1.8, color));
export const noodles = (color, radius = 50, width = 4) =>
  blob(radius + 8, shade(color, -0.25)) +
  scatter(Math.round(340 / width), radius - 6, () => {
    const d = `M-19 4Q-8 ${-10 - random() * 10} 6 -6T20 ${random() * 12}`;
    return strokedPath(d, shade(color, -0.2), width + 1.4) + strokedPath(d, shade(color, random() * 0.25), width);
  });
export const drumstick = (color, crisp = false) =>
  `${strokedPath('M14 0H38', '#E8D5B0', 8)}${circle(5.5, '#F3E4C4', 41, -4)}${circle(5.5, '#F3E4C4', 41, 4)}${place(filledPath('M24 -6C8 -10 0 -22 -16 -21C-42 -19 -42 19 -16 21C0 22 8 10 24 6Z', shade(color, -0.28)), 0, 0, 0, 1.06)}${filledPath('M24 -6C8 -10 0 -22 -16 -21C-42 -19 -42 19 -16 21C0 22 8 10 24 6Z', color)}${crisp ? scatter(18, 16, (i) => strokedPath('M-2 0q2-3 4 0', shade(color, i % 2 ? 0.4 : -0.22), 1.8), -14, 0) : strokedPath('M-27 -7q6-9 18-7', shade(color, 0.35), 3.5)}`;
export const grillMarks = (count, gap, half) =>
  repeat(count, (i) =>
    strokedPath(`M${(i - (count - 1) / 2) * gap - 3} ${-half}l6 ${2 * half}`, 'rgba(60,20,0,0.55)', 3),
  );
export const belly = (skin = '#B85A14') =>
  roundedRect(38, 24, 5, shade(skin, -0.25)) +
  roundedRect(36, 22, 4, '#E9BE8C') +
  roundedRect(6, 22, 0, '#FBEBD0', -3, 0) +
  roundedRect(11, 23, 4, skin, -13, 0) +
  scatter(4, 7, () => circle(1.1, shade(skin, 0.5)), -13, 0);
export const shrimp = (color = '#F9793A') =>
  `${filledPath('M9 11 20 20 22 8Z', '#E0452A')}${strokedPath('M8 -11A13 13 0 1 0 10 10', shade(color, -0.15), 12)}${strokedPath('M8 -11A13 13 0 1 0 10 10', color, 10)}${inCircle(4, 13, () => strokedPath('M-4 0H4', '#FFD9BE', 1.5), 105)}`;
export const skewer = (color) =>
  strokedPath('M-72 0H74', '#E7C98F', 3) +
  repeat(5, (i) => place(chunk(i === 0 ? '#E6A95C' : color, 10.5) + grillMarks(1, 0, 5), i * 19 - 32, 0));
export const roll = (color, length = 70, width = 17) =>
  stick(color, length, width) +
  repeat(3, (i) =>
    strokedPath(`M${(i - 1) * length * 0.26} ${-width * 0.36}l5 ${width * 0.7}`, shade(color, -0.2), 1.5),
  );
export const fish = (color) =>
  `${filledPath('M40 0 70 -22Q62 0 70 22Z', shade(color, -0.3))}${filledPath('M-66 0C-44 -36 20 -34 48 0C20 34 -44 36 -66 0Z', color)}${strokedPath('M-36 -17q9 17 0 34', shade(color, -0.35), 2.4)}${circle(4.4, '#FFFFFF', -49, -4)}${circle(2, '#222222', -49, -4)}${grillMarks(4, 14, 13)}`;
export const mussel = () =>
  filledPath('M-22 0C-10 -18 22 -17 24 0C22 17 -10 14 -22 0Z', '#23463A') +
  filledPath('M-15 0C-6 -12 18 -12 19 0C18 12 -6 10 -15 0Z', '#FBC43C') +
  scatter(4, 7, () => circle(2, '#D9831E'), 5, 0);
export const siomai = () =>
  circle(22, SHADOW, 1, 2) +
  inCircle(11, 17, () => circle(6, '#F2C84B')) +
  circle(16, '#E2A982') +
  scatter(6, 10, () => circle(3, '#CB8A62')) +
  circle(4, '#F4701F');
export const bun = (color, r = 33) =>
  circle(r, SHADOW, 1, 3) + circle(r, shade(color, -0.08)) + circle(r - 3, color, -1, -2);
export const dumpling = () =>
  filledPath('M-28 8C-22 -24 22 -24 28 8Q0 20 -28 8Z', '#EBCF98') +
  filledPath('M-25 8Q0 -2 25 8Q0 18 -25 8Z', '#CF8B34') +
  repeat(5, (i) => place(strokedPath('M0 -14V-6', '#D3AC68', 1.8), 0, 0, (i - 2) * 26));
export const maki = (coat, filling) =>
  circle(21, SHADOW, 1, 2) +
  circle(21, coat) +
  circle(17.5, '#FFFDF6') +
  circle(10, '#23382A') +
  roundedRect(8, 8, 2, filling, -3, -2) +
  roundedRect(7, 7, 2, '#FBC02D', 4, 0) +
  roundedRect(7, 6, 2, '#7CC04B', -1, 5);
export const nigiri = () =>
  roundedRect(54, 30, 14, '#EFE9DC') +
  roundedRect(60, 24, 10, '#FA7F48') +
  repeat(5, (i) => strokedPath(`M${i * 11 - 25} -9l7 18`, '#FFD2B5', 1.8));

/** A pizza, cut into eight slices. */
export const pizza = (toppings, cheese = '#FBD35B') =>
  board() +
  circle(84, '#D98E3A') +
  circle(79, '#EDB25A') +
  blob(76, '#D8401F', 0.05) +
  blob(70, cheese, 0.14) +
  scatter(26, 62, () => ellipse(5, 3, shade(cheese, -0.1))) +
  toppings +
  repeat(4, (i) => place(strokedPath('M-82 0H82', 'rgba(120,50,0,0.3)', 1.5), 0, 0, 10 + i * 45));

export const cup = (china, drink) =>
  circle(84, SHADOW, 3, 6) +
  circle(84, china) +
  ring(66, shade(china, -0.1), 2) +
  place(roundedRect(40, 20, 9, '#F1ECE4', 62, 0), 0, 0, 30) +
  circle(57, SHADOW, 2, 4) +
  circle(56, '#FFFFFF') +
  circle(48, drink);

const GLASS = 'M-44 -58H44L35 76Q34 86 24 86H-24Q-34 86 -35 76Z';

/**
 * A drink from the side. `layers` has its colors from top to bottom, `inside` the pieces in it, and `topping` those on
 * top.
 */
export function glass(layers, { inside = '', topping = '', straw = '#F5841F' } = {}) {
  const height = 134 / layers.length;
  const filling = layers.map(
    (color, i) => `<rect x="-50" y="${-48 + i * height}" width="100" height="140" fill="${color}"/>`,
  );
  return `${ellipse(52, 8, SHADOW, 0, 86)}${straw ? strokedPath('M8 -20 22 -86 40 -92', straw, 7) : ''}<clipPath id="glass"><path d="${GLASS}"/></clipPath>${filledPath(GLASS, 'rgba(255,255,255,0.75)')}<g clip-path="url(#glass)">${filling.join('')}${inside}</g>${strokedPath(GLASS, '#FFFFFF', 3.5)}${strokedPath('M-31 -36-25 54', 'rgba(255,255,255,0.45)', 5)}${topping}`;
}
export const ice = () => scatter(5, 24, () => roundedRect(20, 20, 5, 'rgba(255,255,255,0.4)'), 0, -18);
export const pearls = (color) =>
  scatter(24, 30, () => circle(5.5, color) + circle(1.4, shade(color, 0.5), -2, -2), 0, 68);
