interface Pictured {
  avatar?: string | null;
  avatarThumbnail?: string | null;
}

/** The file that stands in for people who have no picture of their own. */
const BLANK = '15947868238644blank_avatar.png';

/** The user's picture, 'none' for the app's own icon, or 'brand' for a user who has the service's default one. */
export function avatarPicture(person: Pictured | undefined, defaultAvatar: string): { uri: string } | 'none' | 'brand' {
  const { avatar, avatarThumbnail } = person ?? {};
  if (avatar === defaultAvatar) return 'brand';
  const file = avatar?.split('/')[3]?.split('?')[0];
  return avatar && avatarThumbnail && file !== BLANK ? { uri: avatarThumbnail } : 'none';
}
