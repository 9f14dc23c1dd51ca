import type { ComponentProps } from 'react';
import { useAppNavigation } from '@/common/navigation/hooks';
import { ReceiptFrame } from '@/common/payment/ReceiptFrame';
import { backgrounds, logos } from '@/common/wallet/images';
import { CheckIdleState, UntilRead } from './CheckIdleState';

type FrameProps = ComponentProps<typeof ReceiptFrame>;
type ReceiptProps = Omit<FrameProps, 'wordmark' | 'background' | 'onOk'> & Partial<Pick<FrameProps, 'onOk'>>;

const WORDMARK = { source: logos.zarvikwallet_logo, name: 'zarvikwallet' };

/**
 * The receipt screen in the wallet's look. "OK" leads to the wallet's home, unless it is told otherwise. To the one that
 * is open: a fresh one would pass for unlocked when the wallet has locked meanwhile.
 */
export function Receipt(frame: ReceiptProps) {
  const navigation = useAppNavigation();
  return (
    <CheckIdleState>
      <UntilRead />
      <ReceiptFrame
        wordmark={WORDMARK}
        background={backgrounds.gradient_bg}
        onOk={() => navigation.popTo('ZarvikWalletHomePage')}
        {...frame}
      />
    </CheckIdleState>
  );
}
