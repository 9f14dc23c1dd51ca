import type { ClaimFile } from '@/store/zarvikDelivery';
import { UploadTile } from '../../../claims/components/uploadTiles';

/** For one file, which the tile shows; another press replaces it. */
function single<Handler extends string>(handler: Handler) {
  return (props: Record<Handler, () => void> & { image: ClaimFile | '' | 0 }) => (
    <UploadTile picture={props.image} onPress={props[handler]} />
  );
}

export const UploadFileDamage = single('handleSelectFileDamage');

export const UploadFileInvoice = single('handleSelectFileInvoice');

export const UploadFileMissing = single('handleSelectFileMissing');
