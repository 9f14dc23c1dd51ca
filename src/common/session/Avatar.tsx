import type { ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useAppSelector } from '@/store';
import { COLOR } from '../theme/standard';

interface AvatarProps {
  /** Shown in place of the gray logo if the user has no picture. */
  placeholder?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The signed-in user's picture, or a gray logo if they have none. */
export function Avatar({ placeholder, style }: AvatarProps) {
  const { avatar, avatarThumbnail } = useAppSelector((state) => state.session.user.person);
  const { awsS3BaseUrl = '', defaultAvatar = '' } = useAppSelector((state) => state.constants);
  const pictureUrl = avatar && avatar !== awsS3BaseUrl + defaultAvatar ? avatarThumbnail : null;
  return (
    <View style={[styles.frame, !pictureUrl && styles.placeholder, style]}>
      {pictureUrl ? (
        <Image
          source={{ uri: pictureUrl }}
          style={StyleSheet.absoluteFill}
          resizeMode="cover"
          accessibilityLabel="Your picture"
        />
      ) : (
        (placeholder ?? (
          <Image
            source={require('@/assets/images/ZarvikWashed.png')}
            style={styles.logo}
            resizeMode="contain"
            aria-hidden
          />
        ))
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  placeholder: { backgroundColor: COLOR.BLACK },
  logo: { width: '60%', height: '60%', tintColor: COLOR.DARK },
});
