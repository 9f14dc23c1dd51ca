import { Image, type ImageSourcePropType, View } from 'react-native';

interface ModalImageProps {
  uri?: string;
  source?: ImageSourcePropType;
  width?: number;
  height?: number;
  /** Used for a missing width or height. */
  size?: number;
  borderRadius?: number;
}

export function ModalImage({ uri, source, width, height, size = 0, borderRadius = 0 }: ModalImageProps) {
  const box = { width: width || size, height: height || size, borderRadius, marginBottom: 20 };
  const picture = uri ? { uri } : source;
  return picture ? <Image source={picture} style={box} resizeMode="contain" aria-hidden /> : <View style={box} />;
}
