interface AvatarUrls {
  avatar?: string | null;
  avatarThumbnail?: string | null;
}

/** The file that the server uses for users without a picture. */
const BLANK_AVATAR = '15947868238644blank_avatar.png';

/** The user's picture, 'none' for the app's placeholder, or 'brand' if the user has the server's default picture. */
export function avatarPicture(
  person: AvatarUrls | undefined,
  defaultAvatar: string,
): { uri: string } | 'none' | 'brand' {
  const { avatar, avatarThumbnail } = person ?? {};
  if (avatar === defaultAvatar) return 'brand';
  const file = avatar?.split('/')[3]?.split('?')[0];
  return avatar && avatarThumbnail && file !== BLANK_AVATAR ? { uri: avatarThumbnail } : 'none';
}
