import { Image, StyleSheet } from 'react-native';

export function ImageHeader() {
  return (
    <Image
      source={require('@/assets/zarvik/images/HeaderBackground.png')}
      style={styles.picture}
      resizeMode="cover"
      accessible={false}
    />
  );
}

const styles = StyleSheet.create({ picture: { width: '100%', height: 100 } });
