import { Image, type ImageBackgroundProps, StyleSheet, View } from 'react-native';

/** Fills the view with the picture, as on phones. In browsers, the original component draws it at its own size. */
export default function ImageBackground({
  style,
  imageStyle,
  imageRef,
  children,
  ...imageProps
}: ImageBackgroundProps) {
  return (
    <View style={style}>
      <Image {...imageProps} ref={imageRef} style={[StyleSheet.absoluteFill, styles.picture, imageStyle]} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%', zIndex: -1 } });
