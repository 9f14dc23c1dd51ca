import type { Picture } from '@/platform/pictures';
import type { UploadFile } from '@/platform/upload';

export type KycPicture = Picture;
export type Placement = 'front' | 'back';

export const asJpeg = ({ uri }: KycPicture, name: string): UploadFile => ({ uri, name, type: 'image/jpeg' });
