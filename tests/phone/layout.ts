import type { View } from './views';

/** Complains of what a browser draws as it was meant, and a phone doesn't. */
export function checkLayout({ name, props, children }: View) {
  for (const child of children) {
    const { text, width, height, aspectRatio } = child.props;
    if (child.name === 'RCTRawText' && !/Text/.test(name)) {
      console.error(`[Screen] A phone shows no text outside of <Text>: "${text}"`);
    }
    // In a row, the height gives way. Elsewhere, the width does.
    if (width && typeof height === 'number' && aspectRatio && !/^row/.test(props.flexDirection)) {
      const size = `${height} high and ${Math.round(height * aspectRatio)} wide`;
      console.error(`[Screen] With an aspectRatio, a phone draws this picture ${size}. Give it height: 'auto'`);
    }
  }
}
