import { StatusView } from '@/common/kit/StatusView';
import { COLOR, DARK, FONT_REGULAR } from '@/common/theme/classic';

/** Shown in place of content that couldn't be fetched. */
export function SomethingWentWrong({ onRefetch }: { onRefetch?: () => void }) {
  return (
    <StatusView
      picture={require('@/assets/images/SomethingWentWrong.png')}
      pictureSize={200}
      message="Something went wrong..."
      messageStyle={{ fontFamily: FONT_REGULAR, fontSize: 15 }}
      action={onRefetch && { label: 'Retry', onPress: onRefetch, color: DARK, labelColor: COLOR, delay: 0 }}
    />
  );
}
