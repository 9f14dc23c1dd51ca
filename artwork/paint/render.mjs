import { fileURLToPath } from 'node:url';
import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';

const fonts = fileURLToPath(new URL('../node_modules/@expo-google-fonts/', import.meta.url));

const FONT_OPTIONS = {
  loadSystemFonts: false,
  defaultFontFamily: 'Fira Sans',
  fontFiles: [
    `${fonts}jost/700Bold/Jost_700Bold.ttf`,
    `${fonts}fira-sans/500Medium/FiraSans_500Medium.ttf`,
    `${fonts}fira-sans/700Bold/FiraSans_700Bold.ttf`,
  ],
};

const toSvg = (body, width, height) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`;

/** The bounds of the visible part of a drawing, for example to center a text. */
export function measure(body) {
  const box = new Resvg(toSvg(body, 4000, 1000), { font: FONT_OPTIONS }).getBBox();
  return box ?? { x: 0, y: 0, width: 0, height: 0 };
}

/** Few colors keep the files small. With `colors: 0` the picture keeps all of them, as gradients would show stripes. */
export async function toPng({ body, width, height, colors = 128 }) {
  const png = new Resvg(toSvg(body, width, height), { font: FONT_OPTIONS }).render().asPng();
  const picture = sharp(png);
  return colors
    ? picture.png({ palette: true, colors, effort: 10, dither: 0 }).toBuffer()
    : picture.png({ compressionLevel: 9, adaptiveFiltering: false }).toBuffer();
}

/** Renders an endless animation. `frames` has the SVG of each picture. */
export function toGif({ frames, width, height, colors }) {
  const images = frames.map((body) => new Resvg(toSvg(body, width, height), { font: FONT_OPTIONS }).render().asPng());
  return sharp(images, { join: { animated: true } })
    .gif({ loop: 0, delay: frames.map(() => 70), colors, dither: 0 })
    .toBuffer();
}
