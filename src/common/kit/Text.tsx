import { createContext, type Ref, useContext } from 'react';
import { Text as NativeText, type TextProps as NativeTextProps, StyleSheet } from 'react-native';
import { COLOR, FONT, FONT_SIZE } from '../theme/standard';
import { fontFace } from './fontFace';

export interface TextProps extends NativeTextProps {
  ref?: Ref<NativeText>;
}

/** The font of the text around this one, whose looks a text inside it takes over. */
const SurroundingFont = createContext<string | undefined>(undefined);

/** Every text of the app. It keeps its size whatever the phone's text size is, since screens are drawn to measure. */
export function Text({ style, children, disabled, onPress, ...props }: TextProps) {
  const surrounding = useContext(SurroundingFont);
  const own = StyleSheet.flatten(style) ?? {};
  const family = own.fontFamily ?? surrounding ?? FONT.REGULAR;
  const font =
    own.fontFamily || own.fontWeight || own.fontStyle || !surrounding
      ? fontFace(family, own.fontWeight, own.fontStyle)
      : null;

  return (
    <NativeText
      allowFontScaling={false}
      textBreakStrategy="simple"
      {...props}
      // A browser would let a disabled text be pressed.
      onPress={disabled ? undefined : onPress}
      aria-disabled={disabled}
      style={[!surrounding && styles.text, Boolean(own.flex || own.flexShrink) && styles.shrinking, own, font]}
    >
      {typeof children === 'string' || surrounding ? (
        children
      ) : (
        <SurroundingFont.Provider value={font?.fontFamily ?? family}>{children}</SurroundingFont.Provider>
      )}
    </NativeText>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: FONT_SIZE.M, color: COLOR.BLACK },
  // A browser would keep the text as wide as its longest word, where a phone breaks that word.
  shrinking: { minWidth: 0 },
});
