import { Text } from '@/common/kit/Text';
import { NoticePage } from '@/ride/entry/components/NoticePage';
import { TEXT } from '@/ride/shared/components/kit';

export function ZarvikGoMaintance() {
  return (
    <NoticePage
      logo={require('@/assets/superapp/service-logo/zarvikgo.png')}
      picture={require('@/assets/superapp/service-image/maintenance-go.png')}
    >
      <Text accessibilityRole="header" style={[TEXT.total, TEXT.centered]}>
        Katok ka ulit mamaya!
      </Text>
      <Text style={TEXT.paragraph}>
        We are performing some maintenance to serve you better. We will be right back. Thank you.
      </Text>
    </NoticePage>
  );
}
