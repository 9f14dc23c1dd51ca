import { measure } from './render.mjs';

export const COLORS = {
  yellow: '#FDBA1C',
  orange: '#F5841F',
  dark: '#222222',
  amber: '#E59A00',
  rust: '#C95F0A',
  pale: '#FFF1CC',
  cream: '#FFF8E6',
  white: '#FFFFFF',
  gray: '#9E9E9E',
  light: '#E9E4DA',
  red: '#ED3A19',
  green: '#198754',
  sky: '#BFE3F2',
};

/** An SVG text. */
export function text(
  content,
  { x = 0, y = 0, size, fill = COLORS.dark, font = 'Fira Sans', weight = 700, anchor = 'start', spacing = 0 },
) {
  const escaped = content.replaceAll('&', '&amp;').replaceAll('<', '&lt;');
  return `<text x="${x}" y="${y}" font-family="${font}" font-weight="${weight}" font-size="${size}" fill="${fill}" text-anchor="${anchor}" letter-spacing="${spacing}">${escaped}</text>`;
}

/** The lines of our logo, in a square of 100: a route in the form of a z, with a dot at its end. */
export function logoLines({ lineColor = COLORS.dark, dotColor = COLORS.orange } = {}) {
  return `<path d="M29 31H69L31 69H56" fill="none" stroke="${lineColor}" stroke-width="14.5" stroke-linecap="round" stroke-linejoin="round"/><circle cx="73.5" cy="69" r="8" fill="${dotColor}"/>`;
}

/** Our logo on a rounded square. */
export function logoMark({
  x = 0,
  y = 0,
  size = 100,
  background = COLORS.yellow,
  lineColor = COLORS.dark,
  dotColor = COLORS.white,
} = {}) {
  return `<g transform="translate(${x} ${y}) scale(${size / 100})"><rect width="100" height="100" rx="29" fill="${background}"/>${logoLines({ lineColor, dotColor })}</g>`;
}

/** "zarvik" with our logo, or "zarvik" and the name of a service in the second color. Returns its size too. */
export function wordmark(
  service = '',
  { height = 100, withMark = !service, firstColor = COLORS.dark, secondColor = COLORS.orange, ...colors } = {},
) {
  const font = { font: 'Jost', size: service ? 90 : 100, spacing: -2 };
  const baseline = service ? (/[gpqy]/.test(service) ? 78 : 82) : 85;
  const left = withMark ? 108 : 0;
  const start = measure(text('zarvik', font));
  const end = service ? measure(text(service, font)) : { x: 0, width: 0 };
  const gap = service ? 2 : 0;
  const body =
    (withMark ? logoMark({ y: 4, size: 92, ...colors }) : '') +
    text('zarvik', { ...font, x: left - start.x, y: baseline, fill: firstColor }) +
    (service ? text(service, { ...font, x: left + start.width + gap - end.x, y: baseline, fill: secondColor }) : '');
  const scale = height / 100;
  return {
    body: `<g transform="scale(${scale})">${body}</g>`,
    width: (left + start.width + gap + end.width) * scale,
    height,
  };
}
